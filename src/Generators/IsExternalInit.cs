namespace System.Runtime.CompilerServices;

/// <summary>Records need this type, which the generators' old target framework lacks.</summary>
internal static class IsExternalInit;
