/*
 * Spreads overlapping bubbles by running a small force simulation to its end inside one call.
 * StartSimulatePos rebuilds the shared graph from the bubbles, and Run steps a new ForceDirected2D
 * through FDGRenderer. No edges are added, so only the push between nodes acts. The callback hears
 * final places only, not those of the steps between.
 */
using System.Numerics;
using Quillo.Game.Lobby.Bubbles.Forces;
using Quillo.Game.Lobby.Bubbles.Graphs;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Lobby.Bubbles;

/// <summary>Pushes bubbles apart that overlap, all within one call.</summary>
public sealed class BubbleFDG
{
    private const float fdgRepulsion = 900000;
    private const float fdgDamping = 0.2f;
    private const float fdgThreadhold = 0.1f;
    private const float fdgStiffness = 81.76f;
    private const float fdgMovableNodeMass = 3;
    private const int Steps = 50;
    private const float StepSeconds = 0.03f;

    private readonly Graph _fdgGraph = new();

    /// <summary>Finds a place for each bubble.</summary>
    /// <param name="bubbles">Those that lie beside one another.</param>
    /// <param name="onSetPosition">Hears the new place of each one that may move, by its id.</param>
    public void StartSimulatePos(IReadOnlyList<IFDGNode> bubbles, Action<int, Vector2> onSetPosition)
    {
        // An error ends the simulation and is logged, not passed to the caller; bubbles not yet
        // reported then get no new place.
        try
        {
            _fdgGraph.Clear();
            foreach (var bubble in bubbles)
                _fdgGraph.AddNode(new FDGNode(bubble));
            Run(onSetPosition);
        }
        catch (Exception error)
        {
            DebugUtil.LogError("{0}", error);
        }
    }

    private void Run(Action<int, Vector2> onSetPosition)
    {
        var forces = new ForceDirected2D(_fdgGraph, fdgStiffness, fdgRepulsion, fdgDamping) { Threadshold = fdgThreadhold };
        // Replaces the default push, which has no range, with one that acts only on overlap. Size
        // counts as a diameter: sizes 100 and 60 push while the distance plus 0.1 is at most 80.
        forces.customApplyCoulombsLaw = (one, other, onePoint, otherPoint) =>
        {
            var distance = (onePoint.position - otherPoint.position)!.Magnitude() + 0.1f;
            if ((((FDGNode)one).Size + ((FDGNode)other).Size) / 2 >= distance)
                forces.Repel(onePoint, otherPoint);
        };

        var renderer = new FDGRenderer(forces, onSetPosition);
        // Runs at most 50 steps of 0.03 seconds, 1.5 simulated seconds. If nothing overlaps, the
        // energy is 0 after the first step and the loop ends there.
        for (var step = 1; step <= Steps && !forces.WithinThreashold; step++)
        {
            // The last step has to report even if the bubbles are still moving, or the caller
            // would hear nothing.
            renderer.ForceRender = step == Steps;
            renderer.Draw(StepSeconds);
        }
    }

    private sealed class FDGNode : Node
    {
        public FDGNode(IFDGNode bubble)
            : base($"bubble_{bubble.GetId()}", new NodeData { mass = fdgMovableNodeMass, initialPostion = PlaceOf(bubble) })
        {
            Data.label = ID;
            Id = bubble.GetId();
            Size = bubble.Size;
            Pinned = bubble.IsPin;
        }

        public int Id { get; }

        public float Size { get; }

        private static FDGVector2 PlaceOf(IFDGNode bubble) => new(bubble.GetPosition().X, bubble.GetPosition().Y);
    }

    /// <summary>Tells the places once the bubbles have settled, or when no step is left.</summary>
    private sealed class FDGRenderer(IForceDirected forces, Action<int, Vector2> onSetPosition) : AbstractRenderer(forces)
    {
        public bool ForceRender { get; set; }

        public override void Clear()
        {
        }

        protected override void drawEdge(Edge iEdge, AbstractVector iPosition1, AbstractVector iPosition2)
        {
        }

        protected override void drawNode(Node iNode, AbstractVector iPosition)
        {
            // The settled flag is fresh here, as Draw calculates before it draws. The step that
            // sets it also ends the loop, so a free bubble is reported once.
            if (iNode is FDGNode { Pinned: false } bubble && (ForceRender || forceDirected.WithinThreashold))
                onSetPosition(bubble.Id, new Vector2(iPosition.x, iPosition.y));
        }
    }
}
