using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Features.Rating;

/// <summary>Asks players to rate the game who have not done so.</summary>
public sealed class ShowRateDialog2 : Component
{
    const double Delay = 0.3;

    public void Show()
    {
        if (!CUtils.IsGameRated())
            this.Schedule(Delay, () => DialogController.Instance.ShowDialog(DialogType.RateGame, DialogShow.REPLACE_CURRENT));
    }
}
