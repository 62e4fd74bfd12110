using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>A tile of the board. To reveal it, a pick flies in from the counter and strikes it, and its cover bursts.</summary>
public sealed class HiddenTileUI : Component, IClickHandler, ISelectHandler, IHoverHandler, IPressHandler
{
    const double PickWindUpDuration = 0.2;
    const double PickStrikeDuration = 0.08;
    const float PickSwingAngle = 50;
    const float PickSizeMultiplier = 1.2f;

    // Light and shade answer a touch: a cover that moved would show what lies below it.
    static readonly SKColor pressed = 0xFFD0BCA8;
    static readonly Plate hoverLight = Plate.Flat(0x50FFF8D8) with { Corner = 0.13f, Rim = 0xFFFFF8D8, RimWidth = 5 };

    bool isAnimating;
    Image cover = null!;
    Node? light;

    public required int TileIndex { get; init; }

    /// <summary>Null for a plain tile.</summary>
    public required Picture? CoverPicture { get; init; }

    public required bool IsRevealed { get; set; }

    public required Action<int> OnTileTapped { get; init; }

    bool ISelectHandler.TakesSelection => !IsRevealed;

    bool IClickHandler.TakesQuickTaps => true;

    /// <param name="pickSource">Where the pick starts from.</param>
    /// <param name="layer">Takes the pick and the fragments; it has the tile's scale.</param>
    /// <param name="onComplete">Called when the cover bursts; at once for a tile that is revealed or being struck.</param>
    public void AnimateReveal(Node pickSource, Node layer, Action onComplete)
    {
        if (IsRevealed || isAnimating)
        {
            onComplete();
            return;
        }

        isAnimating = true;
        Strike(pickSource, layer).Call(() =>
        {
            SpawnShatterFragments(layer);
            onComplete();
        });
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (!IsRevealed && !isAnimating)
            OnTileTapped(TileIndex);
    }

    void IPressHandler.OnPress(Touch touch) => cover.Color = pressed;

    void IPressHandler.OnRelease(Touch touch) => cover.Color = Palette.White;

    void IHoverHandler.OnEnter(Touch touch)
    {
        light = Node.Part("Light", at => at.Fill(2, 2, 2, Node.Height * 0.08f));
        light.Decorate(hoverLight);
    }

    void IHoverHandler.OnLeave(Touch touch) => light?.Destroy();

    protected override void OnCreated() =>
        cover = Node.Add(new Image { Picture = CoverPicture, Painting = Plates.GoldTile, Enabled = !IsRevealed });

    Sequence Strike(Node source, Node layer)
    {
        var (side, size) = (Node.Position.X <= 0 ? -1 : 1, Node.Width * PickSizeMultiplier);
        var pick = layer.Icon(HiddenPuzzleManager.LoadSprite("pickaxe"), Middle(), size).Node;
        (pick.Name, pick.Scale, pick.WorldPosition) = ("PickStrike", new(-side, 1), source.ToWorld(source.Middle));
        var beside = layer.ToLocal(Node.WorldPosition) + new Vector2(-0.4f * side * size, 0);
        Sound.Play("Whoosh", 0.5f, 1.3f);
        return Node.Sequence()
            .Append(pick.MoveTo(beside, PickWindUpDuration))
            .Join(pick.TurnTo(PickSwingAngle * side, PickWindUpDuration).Ease(Ease.InQuad))
            .Append(pick.TurnTo(-PickSwingAngle * side, PickStrikeDuration).Ease(Ease.InQuad))
            .Join(pick.ScaleTo(pick.Scale * 0.6f, PickStrikeDuration).Ease(Ease.InQuad))
            .Call(pick.Destroy);
    }

    void SpawnShatterFragments(Node layer)
    {
        (IsRevealed, isAnimating, cover.Enabled) = (true, false, false);
        light?.Destroy();
        Sound.Play("Crack", 1, Rng.Effects.Range(0.9f, 1.1f));
        if (cover.Picture is not { } picture)
            return;

        var fragments = layer.Part("ShatterFrags", Middle(), (Node.Width, Node.Height));
        fragments.WorldPosition = Node.WorldPosition;
        fragments.Add(new TileShatter(picture));
        fragments.Dust(0xFFF0CC90);
    }
}
