using System.Numerics;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>A tile of the board. To reveal it, a pick flies in from the counter and strikes it, and its cover bursts.</summary>
public sealed class HiddenTileUI : Component, IClickHandler, ISelectHandler
{
    const double WindUpSeconds = 0.2;
    const double StrikeSeconds = 0.08;
    const float SwingAngle = 50;
    const float PickSize = 1.2f;
    const int Covers = 6;

    bool isAnimating;
    Image cover = null!;

    public required int TileIndex { get; init; }

    public required bool IsRevealed { get; set; }

    public required Action<int> OnTileTapped { get; init; }

    bool ISelectHandler.TakesSelection => !IsRevealed;

    /// <param name="pickSource">Where the pick starts from.</param>
    /// <param name="layer">Takes the pick and the fragments; it has the tile's scale.</param>
    /// <param name="onComplete">Called when the last fragment is gone, or at once for a tile that is not simply covered.</param>
    public void AnimateReveal(Node pickSource, Node layer, Action onComplete)
    {
        if (IsRevealed || isAnimating)
        {
            onComplete();
            return;
        }
        isAnimating = true;
        Strike(pickSource, layer, () => Shatter(layer, onComplete));
    }

    void IClickHandler.OnClick(Touch touch)
    {
        if (!IsRevealed && !isAnimating)
            OnTileTapped(TileIndex);
    }

    protected override void OnCreated()
    {
        // The carving depends on the place alone, so it gives nothing away.
        var picture = HiddenPuzzleManager.LoadSprite($"cover_{new Rng((ulong)TileIndex).Range(0, Covers)}");
        cover = Node.Add(new Image { Picture = picture, Painting = Plates.GoldTile, Enabled = !IsRevealed });
    }

    void Strike(Node source, Node layer, Action impact)
    {
        var (side, size) = (Node.Position.X <= 0 ? -1 : 1, Node.Width * PickSize);
        var pick = layer.Icon(HiddenPuzzleManager.LoadSprite("pickaxe"), Middle(), size).Node;
        (pick.Name, pick.Scale, pick.WorldPosition) = ("PickStrike", new(-side, 1), source.ToWorld(source.Middle));
        var beside = layer.ToLocal(Node.WorldPosition) + new Vector2(-0.4f * side * size, 0);
        pick.Sequence()
            .Append(pick.MoveTo(beside, WindUpSeconds))
            .Join(pick.TurnTo(SwingAngle * side, WindUpSeconds).Ease(Ease.InQuad))
            .Append(pick.TurnTo(-SwingAngle * side, StrikeSeconds).Ease(Ease.InQuad))
            .Join(pick.ScaleTo(pick.Scale * 0.6f, StrikeSeconds).Ease(Ease.InQuad))
            .Call(() =>
            {
                pick.Destroy();
                impact();
            });
        Sound.Play("Whoosh", 0.5f, 1.3f);
    }

    void Shatter(Node layer, Action onComplete)
    {
        (IsRevealed, isAnimating, cover.Enabled) = (true, false, false);
        Sound.Play("Crack", 1, Rng.Effects.Range(0.9f, 1.1f));
        if (cover.Picture is not { } picture)
        {
            onComplete();
            return;
        }
        var fragments = layer.Part("ShatterFrags", Middle(), (Node.Width, Node.Height));
        fragments.WorldPosition = Node.WorldPosition;
        fragments.Add(new TileShatter(picture, onComplete));
    }
}
