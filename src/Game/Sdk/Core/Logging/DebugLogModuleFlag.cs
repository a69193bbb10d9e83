namespace Quillo.Game.Sdk.Core.Logging;

/// <summary>Names the part of the game that a class writes its log lines for.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DebugLogModuleFlag(string moduleFlag) : Attribute
{
    public string ModuleFlag { get; } = moduleFlag;
}
