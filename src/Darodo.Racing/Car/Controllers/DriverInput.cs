namespace Darodo.Racing;

/// <summary>What a driver asks of the car in one frame. Pedals are 0..1, steering is -1 (left) to 1.</summary>
public readonly record struct DriverInput(
    float Throttle,
    float Brake,
    float Steer,
    int Gear,
    float Handbrake = 0,
    float Clutch = 0,
    bool StartEngine = false
);
