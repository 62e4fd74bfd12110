/*
 * Face and Head branch on this; None is zero and thus the default of a Person.
 */
namespace Kestrane.Painters.Cast;

enum Whiskers { None, Moustache, Beard }
