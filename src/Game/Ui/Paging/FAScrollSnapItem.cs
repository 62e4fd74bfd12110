namespace Kestrane.Game.Ui.Paging;

/// <summary>A page of a carousel. One that has a <see cref="FadeGroup"/> fades as it leaves the middle.</summary>
public sealed class FAScrollSnapItem : Component
{
    FAScrollSnapItemSettings? settings;

    /// <summary>Fades gradually, rather than at once when it is a whole page away.</summary>
    public bool ProgressiveFade { get; init; }

    /// <summary>Raised with how much of it is shown, from 0 to 1, for animations of its own.</summary>
    public Listeners<float> OnShown { get; } = new();

    /// <summary>The carousel's offset at which this page is centred.</summary>
    public float ItemAnchoredPosition => settings?.Position ?? 0;

    public void Setup(FAScrollSnapItemSettings itemSettings)
    {
        settings = itemSettings;
        ResetAnimationValues();
    }

    public void SetSelected() => Show(1);

    public void ResetAnimationValues() => Show(0);

    /// <summary>Follows the carousel's offset. At either end of the carousel every page shows fully.</summary>
    public void OnScrollHandler(float offset)
    {
        if (settings is null)
            return;

        var nearness = Math.Max(0, 1 - Math.Abs(offset - ItemAnchoredPosition) / settings.Difference);
        if (settings.ScrollSnapBehaviour.Progress is <= 0 or >= 1)
            SetSelected();
        else
            Show(ProgressiveFade ? nearness : Math.Sign(nearness));
    }

    void Show(float share)
    {
        Node.Get<FadeGroup>()?.Alpha = share;
        OnShown.Raise(share);
    }
}
