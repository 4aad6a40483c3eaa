namespace Darodo.Game;

public sealed partial class ShippedToPersistentCopy : Component;
