/*
 * Draws one milestone's trophy from a count of won days fixed at construction, so a new count
 * needs a new marker, which the progress bar makes. OnCreated builds the look and has to run
 * before ShowTag, which hangs its tag on it. A tap glitters on a won trophy and otherwise shows
 * the days needed.
 */
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>A trophy on the month's bar, ticked when it is won. A tap tells what it takes.</summary>
sealed class CalendarProgressMilestone(Milestone milestone, int completedDays) : Component
{
    Node look = null!;

    /// <summary>
    /// Meeting the number is enough: 10 won days reach a milestone of 10.
    /// </summary>
    bool IsReached => completedDays >= milestone.NumDays;

    public void ShowTag(string picture, int number)
    {
        var tag = look.Plate(Plate.Flat(Palette.DeepNight), Bottom(-22), (136, 50)).Node;
        tag.Picture(picture, Left(-4), 56);
        tag.Text($"{number}", at => at.Fill(left: 48, right: 8), 38, Palette.White);
    }

    protected override void OnCreated()
    {
        look = Node.Part("Look", Fill());
        if (IsReached)
            look.Sunburst(Middle(up: 22), 230, Palette.PaleGold);
        look.Picture(milestone.Trophy, Middle(up: 24), 136);
        if (IsReached)
            look.Tick(TopRight(-16, -14), 50);
        Buttons.Pressable(Node, look, Explain);
    }

    void Explain()
    {
        if (IsReached)
            look.Glitter();
        else
            ChestContentTooltip.Show(Node, $"Solve {milestone.NumDays} puzzles this month to win it.");
    }
}
