/*
 * Chooses the outline of a door's opening and the frieze on its lintel.
 */
namespace Kestrane.Painters.HiddenTreasure;

enum Arch { Round, Pointed, Stepped }
