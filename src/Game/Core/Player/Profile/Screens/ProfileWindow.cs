using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>What the three popups of the profile share: their card, their motion, and stepping aside for each other.</summary>
public abstract class ProfileWindow : QVWindow
{
    const double AnimationDuration = 0.3;

    protected static EventTheme Theme { get; } = EventTheme.Dusk with { Ribbon = Skin.Crimson, Ground = 0xFFA85AF0 };

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => AnimationDuration;

    protected override double WinSeqCloseLength => AnimationDuration * 0.7;

    /// <summary>Hides this popup until another has closed.</summary>
    protected void StepAsideFor(ProfileWindow next)
    {
        Hide();
        next.OnClosing.Add(Show, this);
        next.Open();
    }

    /// <summary>The nickname on a light plate, which follows changes.</summary>
    protected static Node NamePlate(Node card, Place place, float width)
    {
        var plate = card.Framed(Theme.LightPanel with { Corner = 36, RimWidth = 5 }, place, (width, 110)).Node;
        var name = plate.Heading("", at => at.Fill(left: 24, right: 24), 60);
        (name.IsVerbatim, name.Wrap, name.MinSize, name.Text) = (true, false, 30, PlayerProfile.Nickname);
        PlayerProfile.OnNicknameChanged.Add(() => name.Text = PlayerProfile.Nickname, name);
        return plate;
    }
}
