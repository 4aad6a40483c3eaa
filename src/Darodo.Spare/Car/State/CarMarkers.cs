namespace Darodo.Spare;

// Marks without behaviour, which a car template may carry.

public sealed class CarAIDirection : Component;

public sealed class CarTelemetry : Component;

public sealed class @v : Component;
