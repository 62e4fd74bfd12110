/*
 * Chooses what Limbs draws at a wrist; Relaxed is its fallback case.
 */
namespace Kestrane.Painters.Cast;

enum Hand { Relaxed, Fist, Open }
