using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>The night, the mere and the lawn that every room stands in.</summary>
static class Garden
{
    public static string Draw(double width, double height) =>
        Rect(0, 0, width, 1100, Down("#2C1F66", Stop("#6A46A8", 1, 0.4), Stop("#B868A4", 1, 0.72), "#F5A088"))
        + Repeat(170, i => Circle(Noise(i) * width, Noise(i, 1) * 640, 1.2 + Noise(i, 2) * 2.2, White, 0.3 + Noise(i, 3) * 0.6))
        + Glow(2880, 400, 280, "#FFF0C0", 0.45) + Circle(2880, 400, 78, Soft("#FFF6DA"))
        + Hill(width, 960, 130, "#8A54A0", "#6A429A") + Rect(0, 1040, width, 260, Down("#C87AA4", "#5A3C9A"))
        + Repeat(9, i => Rect(2880 - 70 + Noise(i) * 50 - i * 5, 1056 + i * 18, 90 + i * 10, 5, "#FFF0C0", 3, 0.5 - i * 0.04))
        + Hill(width, 1230, -70, "#463086", "#2E2068")
        + Each([150, 330, 560, 2790, 3090, 3290], x => Fir(x, 1290 + Noise(x) * 90, 0.9 + Noise(x, 1) * 0.6))
        + Hill(width, 1560, 80, "#32246E", "#1E1448") + Rect(0, height - 2, width, 2, "#1E1448")
        + Repeat(46, i => Firefly(Noise(i, 5) * width, 1300 + Noise(i, 6) * 560));

    static string Hill(double width, double y, double rise, string top, string bottom) =>
        Shape($"M0 {y}Q{width / 8} {y - rise * 1.6} {width / 4} {y}T{width / 2} {y}T{width * 0.75} {y}T{width} {y}V1920H0Z",
            Between(0, y - 100, 0, y + 340, top, bottom));

    static string Fir(double x, double y, double scale) =>
        At(x, y, Rect(-9, -30, 18, 40, "#1E1448", 4) + Repeat(3, tier => At(0, -20 - tier * 62,
            Shape("M0-130Q30-50 80-6Q0 22-80-6Q-30-50 0-130Z", Across("#44368E", "#261A5C")), 1 - tier * 0.2)), scale);

    static string Firefly(double x, double y) => Glow(x, y, 18, "#FFE08A", 0.5) + Circle(x, y, 2.6, "#FFF8D8", 0.9);
}
