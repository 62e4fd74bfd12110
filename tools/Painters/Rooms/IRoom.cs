namespace Kestrane.Painters.Rooms;

/// <summary>A room whose five groups of things are each shabby until their task is done.</summary>
interface IRoom
{
    string Draw(Finish floor, Finish walls, Finish third, Finish fourth, Finish fifth);
}
