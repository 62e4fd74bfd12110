/*
 * Describes the vial puzzle at chosen stages and point counts. Most open the event and then tap
 * vials by index, counted from zero.
 */
using Kestrane.Game.Features.Events.VialSort.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class VialSortScreens
{
    static readonly GameScreen first = new(
        "Vial sort: first stage", () => VialSortStage.Start(), stage => stage.OpenVials().TapVials(1));

    /// <summary>
    /// Taps all seven vials, then six, then one, with 2.4 seconds between the rounds for each to
    /// play out.
    /// </summary>
    static readonly GameScreen late = new("Vial sort: seven vials", () => VialSortStage.Start(stage: 12, points: 40), stage =>
        stage.OpenVials().TapVials(0, 1, 2, 3, 4, 5, 6).Seconds(2.4).TapVials(3, 0, 2, 6, 4, 5).Seconds(2.4).TapVials(5));

    /// <summary>
    /// Four vials are tapped during Start, so the opening step adds only the deciding tap, and 0.95
    /// seconds stops during the judging.
    /// </summary>
    static readonly GameScreen judged = new(
        "Vial sort: a shelf is judged",
        () => VialSortStage.Start(stage: 6, points: 9).OpenVials().TapVials(4, 1, 2, 0),
        stage => stage.Tap("Vial 3"))
    { Seconds = 0.95 };

    static readonly GameScreen finished = new(
        "Vial sort: finished", () => VialSortStage.Start(stage: 16), stage => stage.OpenVials());

    static readonly GameScreen help = new(
        "Vial sort: how to play", () => VialSortStage.Start(), stage => stage.OpenVials().Tap("Info"));

    static readonly GameScreen ended = new(
        "Vial sort: ended", () => VialSortStage.Start(), _ => new VialSortEventEndedPopup().Open());
}
