namespace Kestrane.Game; sealed class Placeholder;
