using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.Sdk.Assets.Check;

/// <summary>
/// Opens the check of all bundles for those who know how: five taps on each of its two hidden places, and the same once
/// more. One tap too many spoils it.
/// </summary>
public sealed class EnterAssetCheck : Behaviour
{
    private const int Taps = 5;

    private int _leftCnt;
    private int _rightCnt;
    private int _loopTime = 1;
    private bool _enter;

    protected override void OnFirstFrame()
    {
        Object.Find("Left")!.Get<Button>()!.Clicked += LeftOnClick;
        Object.Find("Right")!.Get<Button>()!.Clicked += RightOnClick;
    }

    private void LeftOnClick()
    {
        _leftCnt++;
        Evaluate();
    }

    private void RightOnClick()
    {
        _rightCnt++;
        Evaluate();
    }

    private void Evaluate()
    {
        if (_enter || (_leftCnt, _rightCnt) != (Taps, Taps))
            return;
        if (_loopTime-- > 0)
        {
            (_leftCnt, _rightCnt) = (0, 0);
            return;
        }

        _enter = true;
        AssetCheck.CheckStart();
    }
}
