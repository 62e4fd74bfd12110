namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <content>What the game does not call.</content>
public sealed partial record HiddenPuzzleConfig
{
    /// <summary>For a game that brings no defaults of its own.</summary>
    public static HiddenPuzzleConfig CreateDefault() => new()
    {
        eventId = "hidden_puzzle_1",
        bonusCategoryPicks = 0,
        repeatStartingPicks = 2,
        autoSchedule = [new("Monday", "Thursday", "hp_mon")],
        stages = HiddenStageDefinition.Doors(
            new("free_entry", 1), new("chest", 1, "hp_stage_2"), new("undo", 1), new("chest", 1, "hp_stage_4"),
            new("coins", 2000), new("chest", 1, "hp_stage_6"), new("stock", 1), new("chest", 1, "hp_stage_8"),
            new("undo", 1), new("chest", 1, "hp_stage_10")),
    };
}
