namespace Kestrane.Game.Ui.Windows;

/// <summary>For what comes by itself: the finger may still be tapping what was there before.</summary>
public static class StrayTaps
{
    /// <summary>Lets a node, and all that stands on it by now, take no taps until the player can have seen it.</summary>
    public static void IgnoreStrayTaps(this Node node, double seconds = TapGuard.SecondsToSee)
    {
        var veil = node.Part("Veil", Fill());
        veil.Add<Touchable>();
        veil.Add(new Veil(seconds));
    }

    sealed class Veil(double seconds) : Component, IClickHandler
    {
        bool IClickHandler.TakesTaps => false;

        void IClickHandler.OnClick(Touch touch)
        {
        }

        protected override void OnEnabled() => Node.After(seconds, Node.Destroy).Unscaled();
    }
}
