/*
 * Puts small behaviours on objects, switches, moves and destroys these, and checks which calls
 * come and in what order. Recorder writes down each call it gets, and the other behaviours disturb
 * the tree from within their own calls, while the engine is still walking it. SetActive and
 * DestroyNow make their calls at once, whereas first frames, updates and the end of a Destroy need
 * a step of the host. The last tests cover searching by path, name and tag, and that destroyed
 * objects can be collected.
 */
using System.Runtime.CompilerServices;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Tests.Objects;

public sealed class LifeCycleTests : StageTest
{
    [Fact]
    public void Moments_come_in_order_and_only_while_active()
    {
        var parent = new SceneObject("parent", active: false);
        var recorder = new SceneObject("child", parent).Add<Recorder>();
        // Even a step doesn't create a behaviour whose parent is inactive.
        Host.Step();
        Assert.Empty(recorder.Moments);

        parent.SetActive(true);
        Assert.Equal(["created", "enabled"], recorder.Moments);
        Host.Run(2);
        Assert.Equal(["created", "enabled", "first", "update", "update"], recorder.Moments);

        recorder.Moments.Clear();
        parent.SetActive(false);
        Host.Step();
        parent.SetActive(true);
        // Destroy only marks the object. It lives through one more step, which is why one "update"
        // still comes before "disabled" and "destroyed".
        parent.Destroy();
        Assert.True(parent.IsAlive());
        Host.Step();
        Assert.False(parent.IsAlive());
        Assert.False(recorder.IsAlive());
        // The step while inactive adds nothing, and being shown again brings neither a second
        // "created" nor a second "first".
        Assert.Equal(["disabled", "enabled", "update", "disabled", "destroyed"], recorder.Moments);
    }

    [Fact]
    public void A_child_hidden_by_its_parents_first_call_hears_nothing_more()
    {
        var parent = new SceneObject("parent", active: false);
        parent.Add<HidesItself>();
        var recorder = new SceneObject("child", parent).Add<Recorder>();
        // The parent switches itself off in OnCreated, before the child's turn, so the child is
        // never created.
        parent.SetActive(true);
        Host.Run(2);
        Assert.Empty(recorder.Moments);
        Assert.False(parent.ActiveInTree);
    }

    [Fact]
    public void A_child_hidden_by_its_parents_last_call_hears_of_the_end()
    {
        var parent = new SceneObject("parent");
        parent.Add<HidesChild>();
        var recorder = new SceneObject("child", parent).Add<Recorder>();
        // The parent's OnDisabled hides the child as well; the child must still hear "disabled",
        // and just once.
        parent.SetActive(false);
        Assert.Equal(["created", "enabled", "disabled"], recorder.Moments);
    }

    /// <summary>Lists that keep their rows for later do so.</summary>
    [Fact]
    public void A_child_taken_elsewhere_by_its_parents_call_hears_what_the_parent_heard()
    {
        var store = new SceneObject("store", active: false);
        var parent = new SceneObject("parent", active: false);
        var mover = parent.Add<MovesChild>();
        var recorder = new SceneObject("child", parent).Add<Recorder>();
        // Has to be set before the parent is shown, as OnEnabled moves the child there. The child
        // leaves the parent halfway through but is still active, so it hears its calls once.
        mover.Target = new SceneObject("shown");
        parent.SetActive(true);
        Assert.Equal(["created", "enabled"], recorder.Moments);

        // Going from one active parent to another brings no call. Hiding the parent then moves the
        // child into the inactive store, which must give a single "disabled".
        recorder.Object.SetParent(parent);
        mover.Target = store;
        parent.SetActive(false);
        Assert.Equal(["created", "enabled", "disabled"], recorder.Moments);
    }

    [Fact]
    public void What_a_first_call_adds_below_is_created_and_may_wait_at_once()
    {
        var parent = new SceneObject("parent", active: false);
        new SceneObject("child", parent);
        var adder = parent.Add<AddsBelow>();
        parent.SetActive(true);
        // Heard was copied inside OnCreated, so the added Recorder had both calls before Add
        // returned.
        Assert.Equal(["created", "enabled"], adder.Heard);
        // A routine runs up to its first yield at once, and then one round for each step.
        Assert.Equal(1, adder.Steps);
        Host.Step();
        Assert.Equal(2, adder.Steps);
    }

    [Fact]
    public void What_a_dying_child_makes_beside_itself_dies_too()
    {
        var parent = new SceneObject("parent");
        new SceneObject("child", parent).Add<LeavesHeir>();
        // While the child dies it adds an heir to the dying parent. The heir must go through its
        // whole life too and not stay behind in the scene.
        parent.DestroyNow();
        Host.Step();
        Assert.Null(Stage.Scene.FindFirst<Recorder>());
        Assert.Equal(["created", "enabled", "disabled", "destroyed"], LeavesHeir.HeirOf(parent).Moments);
    }

    [Fact]
    public void An_error_ends_only_the_call_that_raised_it()
    {
        ExpectsProblems = true;
        new SceneObject("bad").Add<Thrower>();
        var recorder = new SceneObject("good").Add<Recorder>();
        Host.Run(2);
        // The thrower was made first, yet the good object gets both updates. Two reports show that
        // the thrower is called again in the next frame.
        Assert.Equal(2, recorder.Moments.Count(moment => moment == "update"));
        Assert.Equal(2, Log.Count(entry => entry.Text.Contains("bad")));
    }

    [Fact]
    public void Paths_find_hidden_children_and_deep_searches_skip_the_start()
    {
        var root = new SceneObject("a");
        // The space at the end is part of the name: "b /a" finds the leaf and "b/a" doesn't.
        var branch = new SceneObject("b ", root, active: false);
        var leaf = new SceneObject("a", branch) { Tag = "here" };
        Assert.Same(leaf, root.Find("b /a"));
        // The root is called "a" as well, but a deep search begins below its start. A search by
        // tag includes the start, as the leaf finding itself shows.
        Assert.Same(leaf, root.FindDeep("a"));
        Assert.Same(leaf, root.FindByTag("here"));
        Assert.Same(leaf, leaf.FindByTag("here"));
        Assert.Null(root.Find("b/a"));
    }

    [Fact]
    public void A_game_that_nobody_looks_at_keeps_nothing_that_is_gone()
    {
        // Nothing here prepares the drawing, so lists that are only emptied on drawing would hold
        // on to the pictures. A weak reference doesn't keep the object alive itself.
        var gone = MakeAndDestroy();
        for (var i = 0; i < 2000; i++)
            MakeAndDestroy();
        Host.Run(2);
        GC.Collect();
        Assert.False(gone.IsAlive);

        // Inlined, the method could leave its local in the caller's frame, and the collector would
        // still find the object there.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference MakeAndDestroy()
        {
            var made = new SceneObject("picture");
            made.Add<Image>();
            made.DestroyNow();
            return new WeakReference(made);
        }
    }

    internal sealed class Recorder : Behaviour, IUpdate
    {
        public List<string> Moments { get; } = [];

        public void Update() => Moments.Add("update");

        protected override void OnCreated() => Moments.Add("created");

        protected override void OnEnabled() => Moments.Add("enabled");

        protected override void OnFirstFrame() => Moments.Add("first");

        protected override void OnDisabled() => Moments.Add("disabled");

        protected override void OnDestroyed() => Moments.Add("destroyed");
    }

    internal sealed class HidesItself : Behaviour
    {
        protected override void OnCreated() => Object.SetActive(false);
    }

    internal sealed class HidesChild : Behaviour
    {
        /// <summary>
        /// Counts on the recorder's object being the first child, as do the two behaviours below
        /// that use Children[0].
        /// </summary>
        protected override void OnDisabled() => Object.Children[0].SetActive(false);
    }

    internal sealed class MovesChild : Behaviour
    {
        public SceneObject? Target { get; set; }

        protected override void OnEnabled() => Object.Children[0].SetParent(Target);

        protected override void OnDisabled() => Object.Children[0].SetParent(Target);
    }

    internal sealed class AddsBelow : Behaviour
    {
        public string[] Heard { get; private set; } = [];

        public int Steps { get; private set; }

        protected override void OnCreated()
        {
            // Copies the list, because the Recorder goes on adding to it in later frames.
            Heard = [.. Object.Children[0].Add<Recorder>().Moments];
            StartRoutine(Count());
        }

        private IEnumerator<Wait?> Count()
        {
            while (true)
            {
                Steps++;
                yield return null;
            }
        }
    }

    internal sealed class LeavesHeir : Behaviour
    {
        /// <summary>
        /// Works on a destroyed parent too, since Find still reaches its children.
        /// </summary>
        public static Recorder HeirOf(SceneObject parent) => parent.Find("heir")!.Get<Recorder>()!;

        /// <summary>
        /// The parent can still be reached while its child is being destroyed, so the heir becomes
        /// a sibling.
        /// </summary>
        protected override void OnDestroyed() => new SceneObject("heir", Object.Parent).Add<Recorder>();
    }

    internal sealed class Thrower : Behaviour, IUpdate
    {
        public void Update() => throw new InvalidOperationException("on purpose");
    }
}
