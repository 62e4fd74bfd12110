namespace Kestrane.Game.Ui.Paging;

/// <summary>A page of a carousel. One that has a <see cref="FadeGroup"/> fades as it leaves the middle.</summary>
public sealed class FAScrollSnapItem : Component
{
    /// <summary>Fades by and by, rather than at a stroke when it is a whole page away.</summary>
    public bool ProgressiveFade { get; init; }

    /// <summary>Tells how much of it is shown, from 0 to 1, for motions of its own.</summary>
    public Listeners<float> OnShown { get; } = new();

    internal void Show(float pagesAway)
    {
        var nearness = Math.Max(0, 1 - pagesAway);
        var shown = ProgressiveFade ? nearness : Math.Sign(nearness);
        Node.Get<FadeGroup>()?.Alpha = shown;
        OnShown.Raise(shown);
    }
}
