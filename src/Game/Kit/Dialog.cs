namespace Kestrane.Game.Kit;

/// <summary>A card above a dimmed screen. It pops in, and goes with its cross, the back key or <see cref="Close"/>.</summary>
public sealed class Dialog : Component
{
    public required Node Card { get; init; }

    public required FadeGroup Fade { get; init; }

    /// <summary>Raised when it was closed and is gone.</summary>
    public Listeners OnClosed { get; } = new();

    public void Close()
    {
        if (!Fade.Interactable)
            return;
        Fade.Interactable = false;
        Sounds.Play("MenuExit");
        Card.ScaleTo(0.85f, 0.16).Ease(Ease.InBack);
        Fade.FadeTo(0, 0.16).Then(() =>
        {
            Node.Destroy();
            OnClosed.Raise();
        });
    }

    protected override void OnEnabled()
    {
        BackKey.Add(this, GoBack, BackLayer.Popup);
        Sounds.Play("MenuOpen");
        Fade.Alpha = 0;
        Fade.FadeTo(1, 0.15);
        Card.PopIn();
    }

    bool GoBack()
    {
        Close();
        return true;
    }
}

/// <summary>Builds dialogs.</summary>
public static class Dialogs
{
    /// <summary>Opens a dialog above all else on the canvas; its parts go on its card.</summary>
    public static Dialog Dialog(this Node parent, string title, (float Width, float Height) size)
    {
        var whole = parent.GetAbove<Canvas>()!.Root.Node.Part(title, Fill());
        var fade = whole.Add<FadeGroup>();
        whole.Dim();
        var card = whole.Card(title, size);
        var dialog = whole.Add(new Dialog { Card = card, Fade = fade });
        card.RoundButton(Sign.Close, "Close", TopRight(-24, -24), dialog.Close, plate: Plates.Cross);
        return dialog;
    }
}
