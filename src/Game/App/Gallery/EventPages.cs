/*
 * Shows the windows, popups and reward displays that live events have in common, filled with
 * sample data. Windows lists the themes, and a press opens a new SampleWindow with that theme. The
 * Rewards page opens the reward popups directly. Both draw on the same rewards array, and ShowTen
 * serves as a button there and as the info action inside the window.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Profile.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.App.Gallery;

/// <summary>The parts that the live events share.</summary>
static class EventPages
{
    static readonly (string Title, EventTheme Theme)[] themes =
    [
        ("Season Pass", EventTheme.SeasonPass), ("Cards", EventTheme.Cards), ("Jigsaw", EventTheme.Jigsaw),
        ("Hidden Treasure", EventTheme.HiddenTreasure), ("Survival Run", EventTheme.SurvivalRun),
        ("Cup", EventTheme.Cup), ("Shop", EventTheme.Shop),
    ];

    /// <summary>
    /// Users take slices of this: the missed popup the first three, the window's grid the first
    /// nine, the stage strip and ShowTen the whole. With fewer than nine entries the grid's slice
    /// would throw.
    /// </summary>
    static readonly RewardItem[] rewards =
    [
        new("coins", 500), new("spatula", 2), new("cardpack", 1, "premium_pack"), new("chest", 1, "chest_silver"), new("hand", 1),
        new("wand", 3), new("unlimited_lives", 30), new("sparks", 20), new("picks", 4), new("chest", 1, "chest_gold"),
    ];

    [GalleryPage("Event windows", NeedsGame = true)]
    static void Windows(Node page)
    {
        var list = page.Grid(Fill(20), (480, 120)).Content;
        foreach (var (title, theme) in themes)
            list.Button(theme.Skin, title, Middle(), () => new SampleWindow(title, theme).Open(), 480, 120);
    }

    [GalleryPage("Rewards and profile", NeedsGame = true)]
    static void Rewards(Node page)
    {
        page.Button(Skin.Gold, "Three", Top(20, -250), RewardOptions.GrantSample, 460, 120);
        page.Button(Skin.Gold, "Ten", Top(20, 250), ShowTen, 460, 120);
        page.Button(Skin.Gold, "A chest", Top(170, -250), RewardOptions.GrantChest, 460, 120);
        page.Button(Skin.Gold, "Missed", Top(170, 250), () => new MissedRewardsPopup(rewards[..3]).Open(), 460, 120);
        page.ProfileHomeButton(Top(330));
    }

    internal static void ShowTen() => RewardHelper.ShowCustomRewards("REWARD", null, RewardHelper.ConvertRewards(rewards));

    internal sealed class SampleWindow(string title, EventTheme theme) : EventWindow
    {
        protected override void OnCreated()
        {
            // Fixed once per window, so the timer counts down from 53 hours and starts anew with
            // the next window.
            var end = GameTime.UtcNow.AddHours(53);
            Build(theme, title, summaryHeight: 250, onInfo: ShowTen);
            Props("Icons/Tent", "Icons/Palm", "UI/chest_violet");
            ShowTimer(() => EventTimerHelper.FormatTimeSpan(end - GameTime.UtcNow));
            // Stages count from 1 and the array from 0, so stage 4 shows rewards[3].
            Summary.StageStrip(Theme, Bottom(10)).Show(rewards.Length, 4, stage => [rewards[stage - 1]]);

            var board = Board(1080, 1100).Framed(Theme.DarkPanel, Fill(40)).Node;
            board.Plaque(Theme, "Stage 4 / 10", Top(-30));
            var bar = board.EventBar(Theme, Top(100), 800);
            bar.Node.Add(new ProgressBarAutoAnimate(bar)).AnimateToValue(0.4f);
            var grid = board.Part("Grid", Bottom(60), (920, 720));
            // Three cells and two gaps take 3 * 280 + 2 * 30 = 900 of the 920 width, and 3 * 210 +
            // 2 * 30 = 690 of the 720 height, which leaves room for the nine rewards.
            grid.Add(new GridLayout { CellSize = new(280, 210), Spacing = new(30) });
            foreach (var (index, reward) in rewards[..9].Index())
            {
                // Even places get the panel with rays and odd ones the light panel. With three to
                // a row, this makes a checkerboard.
                var look = index % 2 == 0 ? Theme.Panel with { RaysAt = new(0.5f) } : Theme.LightPanel;
                grid.Framed(look, Middle()).Node.Icon(RewardHelper.ConvertReward(reward).Icon, Middle(), 170);
            }
        }
    }
}
