using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The box. With each win its lid stands higher, until the raccoon is out.</summary>
public sealed class MysteryBoxView : Behaviour
{
    private const int Eyes = 1;
    private const int Face = 2;

    /// <summary>Where the lid lies, by the wins: its height and how far it leans.</summary>
    private static readonly (float Height, float Degrees)[] Lids = [(150, 0), (190, -7), (272, 9)];

    /// <param name="wins">Levels won in a row.</param>
    public void Show(int wins)
    {
        // The steps are those of the drawing, however many wins the event asks for.
        var isOpen = wins >= Manager<MysteryBoxActivityModel>.Instance.MinWinLevelAmount;
        var step = isOpen ? Lids.Length : Math.Min(wins, Face);
        Object.Find("Eyes")!.SetActive(step == Eyes);
        Object.Find("Face")!.SetActive(step == Face);
        Object.Find("Raccoon")!.SetActive(isOpen);
        Object.Find("Paws")!.SetActive(step >= Face);
        var lid = Object.Find("Lid")!;
        lid.SetActive(!isOpen);
        if (isOpen)
            return;
        lid.Transform.AnchoredPosition = new Vector2(0, Lids[step].Height);
        lid.Transform.Rotation = Lids[step].Degrees;
    }
}
