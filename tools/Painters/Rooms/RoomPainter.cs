using Kestrane.Painters.Rooms.Inn;

namespace Kestrane.Painters.Rooms;

/// <summary>
/// Paints a room of the inn as it is found and after each task ("Backgrounds/foyer RoomPainter/foyer"), or, given a size,
/// the badge that shows it finished.
/// </summary>
public sealed class RoomPainter : Painter
{
    const int Tasks = 5;

    // As wide as the widest window. A tall window shows the middle 1080 units, which the rooms' coordinates refer to.
    const double Width = 3414, Height = 1920, Margin = (Width - 1080) / 2;

    // The colour with which the game continues the picture downwards in a slim window.
    const string Lawn = "#211549";

    static readonly IRoom[] rooms =
        [new Foyer(), new Kitchen(), new Library(), new Conservatory(), new Ballroom(), new Observatory()];

    public override IEnumerable<Artwork> Paint(Order order)
    {
        var room = rooms.FirstOrDefault(room => room.GetType().Name.Equals(order.Subject, StringComparison.OrdinalIgnoreCase))
            ?? throw new OrderException($"The inn has no room '{order.Subject}'.");
        return order.Size > 0
            ? [new Drawing(order.Name, 900, 900, Badge(room)) { Scale = order.Size / 900.0 }]
            : Enumerable.Range(0, Tasks + 1).Select(done =>
                new Drawing($"{order.Name}_{(done == 0 ? "abandoned" : done)}", Width, Height, Scene(room, done))
                {
                    Scale = 0.75,
                    Quality = 82,
                });
    }

    static string Interior(IRoom room, int done) =>
        Shell.Structure(new(done >= 2))
            + room.Draw(new(done >= 1), new(done >= 2), new(done >= 3), new(done >= 4), new(done >= 5))
            + new Finish(done >= 2).Old(Damage.CornerWeb());

    static string Scene(IRoom room, int done) =>
        Garden.Draw(Width, Height) + At(Margin, 0, Interior(room, done) + Garden.Border(isTended: done == Tasks))
        + Rect(0, 1620, Width, 300, Down(Stop(Lawn, 0), Stop(Lawn, 0.35, 0.7), Stop(Lawn, 1, 0.98)));

    static string Badge(IRoom room) =>
        Clipped(Circle(450, 450, 420, White), Rect(0, 0, 900, 900, "#4A3490") + At(-36, -380, Interior(room, Tasks), 0.9))
        + Stroked(Circle(450, 450, 424, "none"), Down("#FFE9A0", "#FFD15C", "#FF9A2E"), 44);
}
