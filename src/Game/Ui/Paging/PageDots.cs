using SkiaSharp;

namespace Kestrane.Game.Ui.Paging;

/// <summary>A row of dots, one for each page of a snapper; that of the nearest page is lit.</summary>
public sealed class PageDots(PageSnapper snapper) : Graphic
{
    const float MostPitch = 44;

    (int Count, int Lit) shown;

    public override void Draw(DrawContext context)
    {
        var pitch = Math.Min(MostPitch, context.Size.X / Math.Max(1, shown.Count));
        for (var page = 0; shown.Count > 1 && page < shown.Count; page++)
        {
            var middle = new SKPoint(context.Size.X / 2 + FromMiddle(page, shown.Count) * pitch, context.Size.Y / 2);
            var isLit = page == shown.Lit;
            context.Surface.DrawCircle(middle, pitch * (isLit ? 0.34f : 0.22f), context.Fill(isLit ? Skin.Gold.Foot : Color));
        }
    }

    protected override void OnLateUpdate() => Change(ref shown, (snapper.PageCount, snapper.GetNearestPage()));
}
