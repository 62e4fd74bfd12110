/*
 * Each character in Person.All wears a different one of these.
 */
namespace Kestrane.Painters.Cast;

enum Outfit { Dungarees, Waistcoat, Jacket, Apron, Shawl }
