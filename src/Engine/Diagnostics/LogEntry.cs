/*
 * Carries one message from EngineLog to whoever listens to Written.
 */
namespace Quillo.Engine.Diagnostics;

public readonly record struct LogEntry(LogLevel Level, string Text);
