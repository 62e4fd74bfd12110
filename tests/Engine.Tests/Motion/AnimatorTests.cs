/*
 * Checks an Animator that shows, hides and shakes a dialog. Triggers and a number named danger
 * move it between clips, and the test reads the state, the alpha and the position after each step.
 */
namespace Kestrane.Engine.Tests.Motion;

public class AnimatorTests
{
    [Fact]
    public void A_dialog_shows_and_hides_by_its_triggers()
    {
        using var stage = Stage.Start();
        var dialog = new Node("Dialog") { ActiveSelf = false };
        var group = dialog.Add<FadeGroup>();
        // The first clip is the state in which the animator starts, and to which it returns when
        // the dialog is hidden and shown again.
        var animator = dialog.Add(new Animator())
            .Clip("Hidden", () => Fade(0, 0))
            .Clip("Show", () => Fade(0, 1), next: "Idle")
            .Clip("Idle")
            .Clip("Hide", () => Fade(1, 0), next: "Hidden")
            .Clip("Alarm", () => dialog.ShakePosition(new(10), 1))
            .On("show", "Show")
            .On("hide", "Hide", from: "Idle")
            .When("danger", "Alarm", holds: danger => danger >= 0.5f)
            .When("danger", "Idle", from: "Alarm", holds: danger => danger < 0.5f);

        dialog.Show();
        Assert.Equal(("Hidden", 0), (animator.State, group.Alpha));

        animator.Trigger("show");
        // Hide is allowed only from Idle, so this trigger waits until Show has ended and takes
        // effect a frame later.
        animator.Trigger("hide");
        Assert.Equal(("Show", 0, 0.3), (animator.State, group.Alpha, animator.Motion!.Length));
        stage.Seconds(0.3);
        Assert.Equal(("Idle", 1), (animator.State, group.Alpha));
        stage.Frames();
        Assert.Equal("Hide", animator.State);
        stage.Seconds(0.3);
        Assert.Equal(("Hidden", 0), (animator.State, group.Alpha));

        animator.Play("Idle");
        animator.Set("danger", 0.7f);
        stage.Frames(5);
        Assert.Equal("Alarm", animator.State);
        animator.Set("danger", 0.2f);
        // The change comes without a frame, and leaving Alarm puts the shaken dialog back in its
        // place.
        Assert.Equal(("Idle", default), (animator.State, dialog.Position));

        dialog.Hide();
        dialog.Show();
        Assert.Equal("Hidden", animator.State);

        Tween Fade(float from, float to) => dialog.Drive(from, to, from == to ? 0 : 0.3, alpha => group.Alpha = alpha);
    }
}
