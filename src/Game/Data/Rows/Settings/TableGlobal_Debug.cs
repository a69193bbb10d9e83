/*
 * Carries the texts, call target and parameters of one developer button; the row itself calls
 * nothing.
 */
namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A button of the developer panel.</summary>
public sealed class TableGlobal_Debug : TableBase
{
    public int id;

    public string TypeText = "";
    public string ButtonText = "";
    public string CallIdOrName = "";
    public int Param1;
    public int InputParamCount;
    public string beizhu = "";

    public override int GetID() => id;
}
