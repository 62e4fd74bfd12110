/*
 * Introduces the rush and offers the start of a run. OnCreated lays out the window's countdown,
 * the length of a run, the podium's prizes and the tags for further places. OnUpdate keeps the
 * button in step with the controller, so it goes dead if the window ends while the player is still
 * reading. The start action comes from RushViewHolder, which passes StartRushMode.
 */
using Kestrane.Game.Core.Commerce.Purchases;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Explains the rush, shows its prizes and starts a run while the window is open.</summary>
sealed class RushMode_Intro(Action start) : RushWindow
{
    /// <summary>
    /// Includes the tag for everybody else, so at most two tags come from ranked places.
    /// </summary>
    const int MostFurtherPrizes = 3;

    PushButton btnStart = null!;

    protected override void OnCreated()
    {
        Build("Rush Mode");
        ShowTimer(static () => Rush.HasRushModeWindowCountdownStarted ? Rush.RushWindowTimeLeft.ToCustomString() : "00:00:00");
        var rule = Summary.Framed(Look.DarkPanel, Bottom(14), (1000, 160)).Node;
        rule.Sticker("Icons/Hourglass", Left(20), 104);
        rule.Outlined(TimeSpan.FromSeconds(Rush.Config.DurationSeconds).ToCustomString(), Left(120), 70, Look.Ink, 180);
        rule.Text(
            "Find as many words as you can before the time runs out!",
            at => at.Fill(320, 10, 24, 10), 42, Palette.White, lines: 2);

        var board = Board(PaneWidth, 1030);
        var podium = board.Part("Podium", Top(), (PaneWidth, 550));
        // Take keeps the rank within the podium's three steps; a config with fewer rewards shows
        // fewer of them.
        foreach (var (rank, reward) in Rush.GetRewards().Take(Podium.Places).Index().Reverse())
        {
            // The largest pile has the most air around it in its picture.
            var (down, size) = rank == 0 ? (52, 330) : (24, 240);
            podium.Step(rank, $"{reward.amount:N0}", 80).Picture(Products.CoinPicture(reward.amount), Bottom(-down), size);
        }
        ShowFurtherPrizes(board);
        btnStart = board.Button(Skin.Green, "START", Bottom(46), Start, 680, 176);
        // Called here as well, so the button has its right state and text as soon as it is built.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        btnStart.Interactable = Rush.HasRushModeWindowCountdownStarted;
        // A started run is tested first and wins whatever the window's state; EVENT OVER is left
        // for when there is neither.
        btnStart.Label.Text = Rush.HasRushModeStarted ? "EVENT STARTED" : btnStart.Interactable ? "START" : "EVENT OVER";
    }

    // Places with the same prize share a tag; the last tag is for everybody else.
    static void ShowFurtherPrizes(Node board)
    {
        var ranked = Rush.GetRewards();
        // Prizes of 500, 300, 200, 100, 100 and 50 give the tags 4–5, 6 and 7+. Distinct turns a
        // single place into "6" where it would read "6–6". The range only holds if equal prizes
        // are neighbours. A default reward of 0 drops the last tag.
        var tags = ranked.Index().Skip(Podium.Places)
            .GroupBy(each => each.Item.amount, each => each.Index + 1)
            .Select(places => (Places: string.Join('–', new[] { places.Min(), places.Max() }.Distinct()), Coins: places.Key))
            .Take(MostFurtherPrizes - 1)
            .Append((Places: $"{ranked.Count + 1}+", Coins: Rush.GetDefaultReward().amount))
            .Where(tag => tag.Coins > 0)
            .ToList();
        foreach (var (index, (places, coins)) in tags.Index())
        {
            var right = FromMiddle(index, tags.Count) * 324;
            var tag = board.Plate(Look.Pill with { Corner = 36 }, Top(590, right), (312, 170)).Node;
            tag.Text($"#{places}", Top(10), 46, 0xFFFFE9C8);
            tag.Picture("Icons/Coin", BottomLeft(54, 20), 76);
            tag.Outlined($"{coins:N0}", BottomRight(40, 16), 64, Look.Ink, 140);
        }
    }

    void Start()
    {
        // Closed before the run starts, so this window is out of the way of whatever the start
        // sets off on the game screen.
        Close();
        start();
    }
}
