using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.Features.Rating;

/// <summary>Goes to the game's page in the store.</summary>
public sealed class ButtonRate : MyButton
{
    protected override void OnButtonClick() => CUtils.RateGame();
}
