/*
 * Draws the buildings of the landscapes as layers of filled outlines. Each building calls Stand
 * for its place and size, then draws in units of its own, with 0 0 at the middle of its foot and
 * negative y upwards. Nothing but the order of the calls gives depth: a later layer covers an
 * earlier one. Lamp adds light, which shines around the walls or over them depending on when it is
 * called.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

// Buildings stand with the middle of their foot at fractions of the picture's width and height.
sealed partial class Scenery
{
    /// <summary>A striped lighthouse on a rock, with its beams.</summary>
    public void Lighthouse(float across, float level)
    {
        using var at = Stand(across, level, 1.15f);
        // The brush is clear at 520 from the lantern, just where the wedges end, so the beams fade
        // out without an edge.
        using var beam = Brush.Ball(new(0, -262), 520, 0xB0FFF3C0, 0x00FFF3C0);
        Draw("M0-262L-520-330V-220ZM0-262L520-330V-220Z", beam);
        Fill("M-200 44Q0 78 210 44Q0 24-200 44Z", 0x50FFFFFF);
        Shade("M-170 44L-140-4L-96-16L-60-44H70L104-14L146-2L180 44Q0 66-170 44Z", 0xFF8A78B4, 0xFF3E4684);
        Fill("M-96-16L-60-44H70L104-14Q50-2 10-16Q-40 0-96-16Z", 0xFF6FB890);
        Shade("M-42-30L-26-236H26L42-30Q0-20-42-30Z", 0xFFFFF6EC, 0xFFD2B8D8);
        // The stripes' corners lie on the tapering sides of the tower: 78 above its base the half
        // width is 42 - 16 * 78 / 206, about 36. If the tower's outline changes, they must follow.
        Shade("M-39-68L-36-108H36L39-68ZM-33-148L-30-188H30L33-148Z", 0xFFFF7080, 0xFFB83868);
        Shade("M-20-240V-284H20V-240Z", 0xFFFFF8D0, 0xFFFFC860);
        Fill("M-38-232V-244H38V-232ZM-10-25V-48a10 10 0 0 1 20 0V-25Z", 0xFF48407C);
        Shade("M-30-282Q0-326 30-282Z", 0xFFFF7080, 0xFFB83868);
        Lamp(0, -262, 70);
    }

    /// <summary>A log cabin with lit windows and smoke from its chimney.</summary>
    public void Cabin(float across, float level, SKColor roof, float scale = 1)
    {
        using var at = Stand(across, level, scale);
        using var smoke = Brush.Soft(0x60FFFFFF, 6);
        using var joints = Brush.Line(0x40301020, 2);
        Lamp(0, -30, 210);
        Draw("M50-150Q24-190 62-214Q96-236 76-280Q126-230 84-200Q56-180 62-150Z", smoke);
        Fill("M44-90V-146H68V-90Z", 0xFF6A4A62);
        Shade("M-84 0V-70L-30-122L84-70V0Z", 0xFFC07A50, 0xFF6E3C44);
        Draw("M-84-14H84M-84-28H84M-84-42H84M-84-56H84M22 0V-70", joints);
        Shade("M-102-62L-32-136H52L104-62H24L-32-116L-88-62Z", roof, roof.Mix(Palette.Ink, 0.3f));
        Fill("M-20 0V-46H4V0Z", 0xFF48283C);
        Fill("M-66-22V-48H-38V-22ZM38-22V-48H68V-22ZM-40-72V-90H-22V-72Z", 0xFFFFD46A);
    }

    /// <summary>A pyramid, lit from the right.</summary>
    public void Pyramid(float across, float level, float scale)
    {
        using var at = Stand(across, level, scale);
        using var courses = Brush.Line(0x28783820, 2);
        Shade("M0-200L-190 20H-50Z", 0xFFC08458, 0xFFD4925C);
        Shade("M0-200L-50 20H210Z", 0xFFFFDC98, 0xFFF0B46C);
        // Each course ends on the outer edges: 60 below the tip that is 190 * 60 / 220 = 52 to the
        // left and 210 * 60 / 220 = 57 to the right.
        Draw("M-52-140H57M-86-100H95M-121-60H134M-155-20H172", courses);
        Fill("M0-200L-28-168H31Z", 0xFFFFE680);
    }

    /// <summary>
    /// The tower is drawn upright first. After that the canvas is moved to the hub and turned, and
    /// the method does not turn it back, so further upright parts belong before the move.
    /// </summary>
    public void Windmill(float across, float level)
    {
        using var at = Stand(across, level, 0.75f);
        Shade("M-52 10L-32-150H32L52 10Z", 0xFFFFEED2, 0xFFD29A80);
        Shade("M-42-146Q0-222 42-146Z", 0xFFC8483C, 0xFF7C2C38);
        Fill("M-13 10V-22a13 13 0 0 1 26 0V10ZM-8-66V-88H8V-66Z", 0xFF6C3434);
        canvas.Translate(0, -154);
        canvas.RotateDegrees(45);
        using var spars = Brush.Line(0xFF6C3434, 4);
        for (var sail = 0; sail < 4; sail++)
        {
            canvas.RotateDegrees(90);
            Fill("M0-34H30L36-146H0Z", 0xFFFFF6E4);
            Draw("M0 0V-148M0-62H31M0-90H33M0-118H34", spars);
        }
    }

    /// <summary>A tower of four curved roofs.</summary>
    public void Pagoda(float across, float level)
    {
        using var at = Stand(across, level, 1.1f);
        Fill("M-86 14L-72-8H72L86 14Z", 0xFFE4E0C4);
        for (var storey = 0; storey < 4; storey++)
        {
            Shade("M-50-6V-60H50V-6Z", 0xFFC03C3C, 0xFFF47858);
            Fill("M-10-6V-40H10V-6ZM-38-22V-40H-22V-22ZM22-22V-40H38V-22Z", 0xFFFFE090);
            Shade("M-98-66Q-64-58-36-86H36Q64-58 98-66Q84-46 56-48H-56Q-84-46-98-66Z", 0xFF1C4C5C, 0xFF388080);
            // The move comes before the scaling, so it is measured in the units of the storey just
            // drawn. The steps are 78, then 64, then 52, and the spire ends up at 0.82^4, about
            // 0.45 of its size.
            canvas.Translate(0, -78);
            canvas.Scale(0.82f);
        }
        Fill("M-44-8Q-8-24 0-110Q8-24 44-8Z", Skin.Gold.Top);
    }

    /// <summary>A tent with a light inside.</summary>
    public void Tent(float across, float level)
    {
        using var at = Stand(across, level, 1.2f);
        Lamp(0, -20, 230);
        Shade("M-34-104H56L124 0H36Z", 0xFFF08A3C, 0xFFB04838);
        Shade("M-104 0L-34-104L36 0Z", 0xFFFFB050, 0xFFFFC868);
        Fill("M-62 0Q-40-36-34-84Q-28-36-6 0Z", 0xFFFFF4C0);
    }

    /// <summary>
    /// Position and reach are in the units of the building being drawn, so they grow with its
    /// scale.
    /// </summary>
    void Lamp(float x, float y, float reach)
    {
        using var glow = Brush.Glow(new(x, y), reach, 0x90FFC46B);
        canvas.DrawCircle(x, y, reach, glow);
    }
}
