namespace Kestrane.Services; sealed class Placeholder;
