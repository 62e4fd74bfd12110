using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Dormant.Features.Rating;

/// <summary>Goes to the game's page in the store. The game uses <c>RateGame</c>.</summary>
public sealed class ButtonRate : MyButton
{
    protected override void OnButtonClick() => CUtils.RateGame();
}
