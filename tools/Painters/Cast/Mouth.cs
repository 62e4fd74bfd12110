/*
 * Chooses the mouth in Face.Lips, where Smile is the fallback case.
 */
namespace Kestrane.Painters.Cast;

enum Mouth { Smile, Laugh, Frown, Gritted, Wail, Round }
