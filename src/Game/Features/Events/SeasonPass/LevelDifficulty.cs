/*
 * Grades a level, so that the host can calculate its keys.
 */
namespace Kestrane.Game.Features.Events.SeasonPass;

public enum LevelDifficulty
{
    Normal,
    Hard,
    SuperHard,
}
