using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Dormant.Features.Rating;

/// <summary>Shows the rating dialog to players who have not rated the game. The game uses <c>RatePrompt</c>.</summary>
public sealed class ShowRateDialog2 : Component
{
    const double Delay = 0.3;

    public void Show()
    {
        if (!CUtils.IsGameRated())
            this.Schedule(Delay, () => DialogController.Instance.ShowDialog(DialogType.RateGame, DialogShow.REPLACE_CURRENT));
    }
}
