namespace Kestrane.MonthOfPlay;

/// <summary>What the diary tells of. Each must happen in a month.</summary>
enum Deed
{
    Restart,
    Win,
    Daily,
    CheckIn,
    Booster,
    Ad,
    Purchase,
    RunJoined,
    RunWon,
    CupJoined,
    CupPrize,
    PassClaim,
    Pack,
    Piece,
    Dig,
    Task,
    NewPass,
    NewAlbum,
}
