namespace Quillo.Engine.Objects;

/// <summary>
/// A named thing in the scene tree. It has a place, children and behaviours; what it does is up to them.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Behaviour> _behaviours = [];
    private bool _activeSelf = true;
    private float _alpha = 1;

    /// <summary>The behaviours have yet to hear that the object has come or gone.</summary>
    private bool _hasNews;

    /// <param name="name">By which others find it below its parent.</param>
    /// <param name="parent">Null for the top of the tree.</param>
    /// <param name="active">An object made inactive can be set up before its behaviours hear of anything.</param>
    public SceneObject(string name, SceneObject? parent = null, bool active = true)
    {
        Name = name;
        _activeSelf = active;
        Stage = parent?.Stage ?? Stage.Current;
        Transform = new Transform(this);
        Parent = parent;
        Siblings.Add(this);
        parent?.NotifyChildrenChanged();
        RefreshActive();
    }

    public Stage Stage { get; }

    public Transform Transform { get; }

    public string Name { get; set; }

    /// <summary>A free word by which others find this object.</summary>
    public string Tag { get; set; } = "";

    public string Layer { get; set; } = "";

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>The same for walks that happen in every frame: going through a plain list allocates nothing.</summary>
    internal List<SceneObject> ChildList => _children;

    public IReadOnlyList<Behaviour> Behaviours => _behaviours;

    /// <summary>The template that this object was made from; a clone is made from it again.</summary>
    public Templates.TemplateNode? Source { get; internal set; }

    /// <summary>What holds this object's picture, when it has one.</summary>
    public Drawing.Graphic? Graphic { get; internal set; }

    internal Layout.ILayoutGroup? LayoutGroup { get; set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Destroyed in this frame or about to be: it leaves layouts at once.</summary>
    public bool IsDying { get; private set; }

    /// <summary>The object's own switch; it only shows while all its parents are on too.</summary>
    public bool ActiveSelf => _activeSelf;

    public bool ActiveInTree { get; private set; }

    /// <summary>How visible the object is with all below it, 0 to 1.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha == value)
                return;
            _alpha = value;
            Transform.InvalidateColors();
        }
    }

    /// <summary>Survives when another scene is loaded.</summary>
    public bool IsLasting { get; set; }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to)
                return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Stage.Drawing.InvalidateOrder();
            Parent?.NotifyChildrenChanged();
        }
    }

    private List<SceneObject> Siblings => Parent?._children ?? Stage.Scene.RootList;

    public void SetActive(bool active)
    {
        if (_activeSelf == active || IsDestroyed)
            return;
        _activeSelf = active;
        Parent?.NotifyChildrenChanged();
        RefreshActive();
    }

    /// <summary>Moves the object under another one.</summary>
    /// <param name="parent">The new parent, or null for the top of the tree.</param>
    /// <param name="keepWorldPlace">Whether it stays where it is seen, or keeps its numbers.</param>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't become a child of itself.");
        }

        var world = keepWorldPlace ? Transform.WorldWithoutClips : default;
        var old = Parent;
        if (old is not null)
            old._children.Remove(this);
        else
            Stage.Scene.RootList.Remove(this);

        Parent = parent;
        (parent?._children ?? Stage.Scene.RootList).Add(this);
        Transform.Invalidate();
        Transform.InvalidateColors();
        if (keepWorldPlace)
            Transform.MoveTo(world);

        old?.NotifyChildrenChanged();
        parent?.NotifyChildrenChanged();
        Stage.Drawing.InvalidateOrder();
        RefreshActive();
    }

    /// <summary>The child at an exact path such as "Panel/Title", hidden ones too.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            at = at.ChildNamed(path.AsSpan()[range]);
            if (at is null)
                return null;
        }

        return at;
    }

    /// <summary>The first object below this one that passes a test, depth first; never this one.</summary>
    public SceneObject? FindDeep(Func<SceneObject, bool> test)
    {
        foreach (var child in _children)
        {
            if (test(child))
                return child;
            if (child.FindDeep(test) is { } found)
                return found;
        }

        return null;
    }

    public SceneObject? FindDeep(string name)
    {
        foreach (var child in _children)
        {
            if (child.Name == name)
                return child;
            if (child.FindDeep(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first object with a tag, this one included.</summary>
    public SceneObject? FindByTag(string tag) => Tag == tag ? this : FindDeep(child => child.Tag == tag);

    public T Add<T>()
        where T : Behaviour, new() => (T)Add(new T());

    /// <summary>Attaches a behaviour; it hears that it was created inside this call when the object is active.</summary>
    public Behaviour Add(Behaviour behaviour)
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        behaviour.AttachTo(this);
        _behaviours.Add(behaviour);
        if (ActiveInTree)
            behaviour.Refresh();
        return behaviour;
    }

    /// <summary>Attaches a behaviour by its class name, without a namespace.</summary>
    public Behaviour Add(string className) => Add(BehaviourRegistry.Create(className));

    public T? Get<T>()
        where T : class
    {
        foreach (var behaviour in _behaviours)
        {
            if (behaviour is T wanted)
                return wanted;
        }

        return null;
    }

    public T GetOrAdd<T>()
        where T : Behaviour, new() => Get<T>() ?? Add<T>();

    /// <summary>The first behaviour of a kind on this object or below it.</summary>
    public T? GetInTree<T>()
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetInTree<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The nearest behaviour of a kind on this object or above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Adds every behaviour of a kind in this tree to a list, depth first.</summary>
    public void CollectInTree<T>(List<T> into, bool includeHidden = true)
        where T : class
    {
        if (!includeHidden && !ActiveInTree)
            return;
        foreach (var behaviour in _behaviours)
        {
            if (behaviour is T wanted)
                into.Add(wanted);
        }

        foreach (var child in _children)
            child.CollectInTree(into, includeHidden);
    }

    /// <summary>Makes another one of the same template, named with "(Clone)" behind it.</summary>
    public SceneObject Clone(SceneObject? parent = null) => Templates.Cloning.Clone(this, parent ?? Parent);

    /// <summary>Destroys the object at the end of the frame; until then it is hidden from layouts only.</summary>
    public void Destroy()
    {
        if (IsDying)
            return;
        IsDying = true;
        Stage.Scene.DestroyLater(this);
        Parent?.NotifyChildrenChanged();
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        IsDying = true;
        TearDown();
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            parent.NotifyChildrenChanged();
        }
        else
        {
            Stage.Scene.RootList.Remove(this);
        }

        Stage.Drawing.InvalidateOrder();
    }

    public void DestroyChildren()
    {
        for (var i = _children.Count - 1; i >= 0; i--)
            _children[i].Destroy();
    }

    /// <summary>The object's place in the tree, for messages.</summary>
    public string PathInTree() => Parent is null ? Name : Parent.PathInTree() + "/" + Name;

    public override string ToString() => PathInTree();

    internal void Detach(Behaviour behaviour) => _behaviours.Remove(behaviour);

    internal void NotifyChildrenChanged() => Transform.RequestLayout();

    /// <summary>
    /// The whole tree knows that it is shown before any behaviour hears of it, so that a first call can count on what
    /// lies below. One that a call takes to another parent meanwhile hears of it there.
    /// </summary>
    private void RefreshActive()
    {
        if (MarkActive(Parent?.ActiveInTree ?? true))
            Stage.Drawing.InvalidateOrder();
        else if (!_hasNews || Parent is { _hasNews: true })
            return;
        RefreshBehaviours();
    }

    private bool MarkActive(bool parentIsActive)
    {
        var active = parentIsActive && _activeSelf && !IsDestroyed;
        if (active == ActiveInTree)
            return false;
        ActiveInTree = active;
        _hasNews = true;
        foreach (var child in _children)
            child.MarkActive(active);
        return true;
    }

    private void RefreshBehaviours()
    {
        _hasNews = false;
        RefreshAll(_behaviours, static behaviour => behaviour.Refresh());
        RefreshAll(_children, static child =>
        {
            if (child._hasNews)
                child.RefreshBehaviours();
        });
    }

    /// <summary>
    /// Goes through a list whose members may leave it when they are called. Then it starts anew, so that nobody is left
    /// out: a second call does nothing.
    /// </summary>
    private static void RefreshAll<T>(List<T> members, Action<T> refresh)
        where T : class
    {
        for (var i = 0; i < members.Count; i++)
        {
            var member = members[i];
            refresh(member);
            if (i >= members.Count || members[i] != member)
                i = -1;
        }
    }

    private void TearDown()
    {
        // The last calls of some may make others.
        while (_children.FindLast(static child => !child.IsDestroyed) is { } child)
            child.TearDown();

        _activeSelf = false;
        if (ActiveInTree)
        {
            ActiveInTree = false;
            foreach (var behaviour in _behaviours.ToArray())
                behaviour.Refresh();
        }

        IsDestroyed = true;
        IsDying = true;
        foreach (var behaviour in _behaviours.ToArray())
            behaviour.Die();
    }

    private SceneObject? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }
}
