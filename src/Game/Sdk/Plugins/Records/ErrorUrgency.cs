/*
 * Grades an ErrorReport, which counts as Error unless told otherwise.
 */
namespace Quillo.Game.Sdk.Plugins.Records;

public enum ErrorUrgency
{
    Crash = 1,
    Error = 2,
    Warning = 3,
    Defect = 4,
}
