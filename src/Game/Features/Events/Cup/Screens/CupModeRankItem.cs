using Kestrane.Game.Core.Player.Profile.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>One row of the leaderboard: place, avatar, name, the chest of a winning place, and points.</summary>
sealed class CupModeRankItem(CupLeaderboardUser user, bool isPlayer) : Component
{
    public const float Width = 1000;
    public const float Height = 128;

    static readonly FramedPanel rivalLook = new(0xFFFFF8EA, 0xFFFFE2B8) { Corner = 36, RimWidth = 5 };
    static readonly FramedPanel playerLook = (rivalLook with { Top = 0xFFE2FFC8, Foot = 0xFF9BE880 }).WithRim(Skin.Green);

    Image panel = null!;
    Image medal = null!;
    Label placeText = null!;
    Label nameText = null!;
    Label scoreText = null!;
    Node chest = null!;
    Image chestIcon = null!;
    RewardItem? prize;

    /// <summary>What can be seen of the row, without the space around it.</summary>
    public Node Face => panel.Node;

    /// <summary>Gold, silver and bronze for the first three places.</summary>
    public static FramedPanel LookOf(int place) =>
        place <= Skin.Medals.Count ? FramedPanel.Of(Skin.Medals[place - 1]) with { Corner = 36, RimWidth = 6 } : rivalLook;

    /// <param name="place">From 1.</param>
    /// <param name="entry">The row's user as the ranking has them now.</param>
    /// <param name="reward">Null for a place that wins nothing.</param>
    public void Setup(int place, CupLeaderboardUser entry, RewardItem? reward)
    {
        SetRank(place);
        (nameText.Text, scoreText.Text, prize) = (entry.nickname, $"{entry.score}", reward);
        chest.ActiveSelf = reward is not null;
        chestIcon.SetPicture(reward is null ? null : CupParts.ChestOf(place));
    }

    protected override void OnCreated()
    {
        panel = Node.Framed(rivalLook, Middle(up: 4), (Width, Height));
        medal = Face.Icon(null, Left(14, up: -2), 116);
        placeText = Face.Heading("", Left(14), 62, CupParts.Theme.Ink, width: 116);
        Face.Portrait(CupParts.AvatarOf(user, isPlayer), Left(136), 108, isPlayer);
        nameText = Face.Text("", at => at.Fill(left: 264, right: 350), 46, CupParts.Theme.Ink);
        (nameText.IsVerbatim, nameText.Align, nameText.Wrap, nameText.MinSize) = (true, Align.Left, false, 26);
        if (isPlayer)
            Face.YouTag(BottomLeft(144, -12));
        AddChest();

        var score = Face.Plate(CupParts.Theme.Pill, Right(22), (170, 70)).Node;
        score.Icon(CupParts.Sprite("CupModeItemLogo"), Left(-24, up: 2), 88);
        scoreText = score.Text("", at => at.Fill(left: 60, right: 12), 46, Palette.White);
        scoreText.MinSize = 28;
    }

    // On a light disc, or a golden chest would be lost on its golden row.
    void AddChest()
    {
        chest = Face.Part("Chest", Right(226), (124, 124));
        var disc = chest.Plate(Plate.Flat(Palette.White.Fade(0.75f)), Middle(), (108, 108)).Node;
        chestIcon = disc.Icon(null, Middle(up: 2), 112);
        Buttons.Pressable(chest, disc, ShowPrize);
    }

    void ShowPrize() =>
        ChestContentTooltip.Show(chest, [RewardHelper.ConvertReward(prize!) with { Amount = $"x{prize!.amount}" }]);

    void SetRank(int place)
    {
        var hasMedal = place <= CupParts.MedalPlaces;
        panel.Painting = isPlayer ? playerLook : LookOf(place);
        medal.SetPicture(hasMedal ? Resources.Picture(CupParts.MedalOf(place)) : null);
        placeText.Text = hasMedal ? "" : $"{place}";
    }
}
