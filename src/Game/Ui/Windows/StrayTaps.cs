namespace Kestrane.Game.Ui.Windows;

/// <summary>For what comes by itself: the finger may still be tapping what was there before.</summary>
public static class StrayTaps
{
    const double SecondsToPause = 3;

    /// <summary>Lets a node, and all that stands on it by now, take no taps until the player can have seen it.</summary>
    public static void IgnoreStrayTaps(this Node node, double seconds = 1) => Cover(node.Part("Veil", Fill()), seconds);

    /// <summary>
    /// The same for what appears below a finger that has tapped there for long: at that very place no tap counts before the player
    /// has paused.
    /// </summary>
    public static void IgnoreTapsOn(this Node node)
    {
        var patch = node.Part("Patch", Middle(), (60, 60));
        patch.Position = node.ToLocal(Pointer.Point) - node.Middle;
        Cover(patch, SecondsToPause).IsRenewed = true;
    }

    static Veil Cover(Node veil, double seconds)
    {
        veil.Add<Touchable>();
        return veil.Add(new Veil(seconds));
    }

    sealed class Veil(double seconds) : Component, IClickHandler
    {
        double endsAt;

        /// <summary>Whether each tap that it takes prolongs it.</summary>
        public bool IsRenewed { get; set; }

        bool IClickHandler.TakesTaps => false;

        void IClickHandler.OnClick(Touch touch)
        {
        }

        protected override void OnEnabled() => endsAt = Time.UnscaledNow + seconds;

        protected override void OnUpdate()
        {
            if (IsRenewed && Pointer.WentUp && Node.Contains(Pointer.Point))
                endsAt = Time.UnscaledNow + seconds;
            else if (Time.UnscaledNow >= endsAt)
                Node.Destroy();
        }
    }
}
