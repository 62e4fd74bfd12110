using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Profile;
using Kestrane.Game.Core.Profile.Screens;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Builds one row of the rush's leaderboard.</summary>
static class LeaderboardEntry
{
    public const float Height = 164;

    public static readonly string[] Medals = ["Icons/MedalGold", "Icons/MedalSilver", "Icons/MedalBronze"];

    static readonly FramedPanel rival = EventTheme.Cup.LightPanel with { Corner = 36, RimWidth = 5 };
    static readonly FramedPanel player = new(0xFFFFF6C8, 0xFFFFC94A) { RimTop = Palette.White, Corner = 36 };

    public static void Entry(this Node rows, int row, BotInfo who, int rank, int reward)
    {
        var ink = EventTheme.Cup.Ink;
        var panel = rows.Framed(who.isPlayer ? player : rival, Top(row * Height), (880, Height - 14)).Node;
        panel.Name = who.isPlayer ? "Player" : "Rival";
        if (rank < Medals.Length)
            panel.Picture(Medals[rank], Left(14, up: 4), 110);
        else
            panel.Heading($"{rank + 1}", Left(14, up: 4), 54, ink, 110);

        var avatar = who.isPlayer ? AvatarProvider.LoadPlayerAvatar() : AvatarProvider.LoadRivalAvatar(who.botname);
        panel.Portrait(avatar, Left(130, up: 4), 104, who.isPlayer);
        var name = panel.Text(who.botname, Left(250, up: 4), 44, ink, 290);
        (name.Align, name.IsVerbatim, name.MinSize) = (Align.Left, true, 26);
        panel.Plate(EventTheme.Cup.Pill, Right(206, up: 4), (124, 76)).Node.Text(
            $"{MathF.Round(who.botScore)}", Fill(6), 48, Palette.White);
        panel.Picture("Icons/Coin", Right(130, up: 4), 62);
        panel.Text($"{reward}", Right(16, up: 4), 42, ink, 112).Align = Align.Left;
    }
}
