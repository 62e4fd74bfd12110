namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>The badge of the game's own pass, which takes the colour of the nearest band.</summary>
sealed class KestraneBattlePassTierIcon : BattlePassTierIcon
{
    public override int BandOf(int tier) => (int)MathF.Round((float)tier / TierThreshold);
}
