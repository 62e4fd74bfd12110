using Kestrane.Game.Core.Profile;
using Kestrane.Game.Core.Profile.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>One row of the leaderboard: place, avatar, name, the chest of a winning place, and points.</summary>
sealed class CupModeRankItem : Component
{
    public const float Width = 1000;
    public const float Height = 132;

    public static readonly IReadOnlyList<string> Medals =
        ["CupMode/Assets/rank_1_gold", "CupMode/Assets/rank_2_silver", "CupMode/Assets/rank_3_bronze"];

    static readonly string[] chests = ["UI/chest_gold", "UI/chest_silver", "UI/chest_bronze"];
    static readonly FramedPanel rivalLook = new(0xFFFFF8EA, 0xFFFFE2B8) { Corner = 36, RimWidth = 5 };
    static readonly FramedPanel playerLook = (rivalLook with { Top = 0xFFE2FFC8, Foot = 0xFF9BE880 }).WithRim(Skin.Green);

    static readonly Skin[] metals =
        [new(0xFFFFE888, 0xFFFFBE3C, 0xFFB8700A), new(0xFFF0F6FF, 0xFFB4C6E8, 0xFF5E70A0), new(0xFFFFCFA0, 0xFFE8945A, 0xFF8E4A1E)];

    /// <summary>Gold, silver and bronze for the first three places.</summary>
    public static FramedPanel LookOf(int place) =>
        place <= metals.Length ? FramedPanel.Of(metals[place - 1]) with { Corner = 36, RimWidth = 6 } : rivalLook;

    public static Picture? AvatarOf(CupLeaderboardUser user, bool isPlayer) =>
        isPlayer ? AvatarProvider.LoadPlayerAvatar() : AvatarProvider.LoadAvatar(user.avatarId);

    /// <param name="place">From 1.</param>
    /// <param name="user">Who stands there.</param>
    /// <param name="isPlayer">Whether that is the player.</param>
    /// <param name="prize">Null for a place that wins nothing.</param>
    public void Setup(int place, CupLeaderboardUser user, bool isPlayer, RewardItem? prize)
    {
        Node.DestroyChildren();
        var row = Node.Framed(isPlayer ? playerLook : LookOf(place), Middle(), (Width, Height)).Node;
        if (place <= Medals.Count)
            row.Picture(Medals[place - 1], Left(14, up: -2), 116);
        else
            row.Heading($"{place}", Left(14), 62, CupParts.Theme.Ink, width: 116);

        row.Portrait(AvatarOf(user, isPlayer), Left(140), 110, isPlayer);
        var name = row.Text(user.nickname, at => at.Fill(left: 272, right: prize is null ? 236 : 360), 46, CupParts.Theme.Ink);
        (name.IsVerbatim, name.Align, name.Wrap, name.MinSize) = (true, Align.Left, false, 26);
        if (prize is not null)
            AddChest(row, chests.ElementAtOrDefault(place - 1) ?? "UI/chest_blue", prize);

        var score = row.Plate(CupParts.Theme.Pill, Right(22), (180, 70)).Node;
        score.CupPicture("CupModeItemLogo", Left(-24, up: 2), 92);
        score.Text($"{user.score}", at => at.Fill(left: 64, right: 12), 46, Palette.White).MinSize = 28;
    }

    static void AddChest(Node row, string picture, RewardItem prize)
    {
        var chest = row.Part("Chest", Right(232), (124, 124));
        Buttons.Pressable(chest, chest.Picture(picture, Middle(), 124).Node, () => ChestContentTooltip.Show(chest, [prize]));
    }
}
