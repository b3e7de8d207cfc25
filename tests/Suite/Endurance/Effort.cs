namespace Halvex.Tests;

/// <summary>Every day these tests take samples. For the long form: THOROUGH=1 dotnet test tests/Suite/Endurance -c Release</summary>
static class Effort
{
    public static bool IsThorough { get; } = Environment.GetEnvironmentVariable("THOROUGH") != null;
}
