/*
 * Builds a ring of bulb images along the panel's four sides on the first update, then moves the
 * dark pattern on by one bulb each time enough seconds have gathered. The rows are added end to
 * end around the panel, so the order in the list is the order along the rim, and the pattern
 * relies on it.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Light bulbs along the rim of a panel. Every third is dark, and the dark ones run round.</summary>
public sealed class BulbRim : Behaviour, IUpdate
{
    private const float Inset = 8.5f;
    private const float Corner = 38.5f;
    private const float Apart = 44;
    private const float StepSeconds = 0.18f;
    private const int DarkOnes = 3;

    private readonly List<Image> _bulbs = [];
    private float _sinceStep;
    private int _step;

    [Authored]
    public Sprite? On { get; set; }

    [Authored]
    public Sprite? Off { get; set; }

    public void Update()
    {
        if (_bulbs.Count == 0)
            AddBulbs();
        _sinceStep += Stage.Time.Delta;
        if (_sinceStep < StepSeconds)
            return;
        // Time beyond the step is dropped, so a long frame moves the pattern by one bulb, not
        // several.
        _sinceStep = 0;
        _step++;
        ShowDarkOnes();
    }

    private void AddBulbs()
    {
        var size = Transform.Size;
        var (left, bottom) = (Transform.Corner.X + Inset, Transform.Corner.Y + Inset);
        var (right, top) = (Transform.Corner.X + size.X - Inset, Transform.Corner.Y + size.Y - Inset);
        // Both distances count from the panel's edge, so a row starts 38.5 - 8.5 = 30 past the
        // inset line.
        var (inner, outer) = (Corner - Inset, Apart);
        AddRow(new Vector2(left + inner, top), new Vector2(right - inner, top), outer);
        AddRow(new Vector2(right, top - inner), new Vector2(right, bottom + inner), outer);
        AddRow(new Vector2(right - inner, bottom), new Vector2(left + inner, bottom), outer);
        AddRow(new Vector2(left, bottom + inner), new Vector2(left, top - inner), outer);
        ShowDarkOnes();
    }

    private void AddRow(Vector2 from, Vector2 to, float apart)
    {
        // A row of 200 gives 200 / 44 = 4.5, rounded to 5 gaps: six bulbs, 40 apart. At least one
        // gap keeps the division below from dividing by zero.
        var gaps = Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / apart));
        for (var i = 0; i <= gaps; i++)
        {
            var bulb = new SceneObject("Bulb", Object).Add<Image>();
            bulb.Transform.LocalPosition = Vector2.Lerp(from, to, (float)i / gaps);
            _bulbs.Add(bulb);
        }
    }

    private void ShowDarkOnes()
    {
        // At step 1, bulbs 1, 4 and 7 are dark. Once the step exceeds the index the remainder may
        // be negative, but multiples of three still give 0.
        for (var i = 0; i < _bulbs.Count; i++)
            _bulbs[i].Sprite = (i - _step) % DarkOnes == 0 ? Off : On;
    }
}
