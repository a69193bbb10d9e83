using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Pool;

/// <summary>
/// Makes what a level shows for a moment before the level begins, and hands it out again and again: effects, flying
/// dishes, guests and the pictures in their orders. To give a thing back is to hide it.
/// </summary>
public sealed class GameItemPool
{
    private const string Folder = "UI/Cooking/";
    private const int OrderAboveLevel = 8;
    private const int FlyingDishes = 5;

    /// <summary>Nobody meets oneself at the counter.</summary>
    private const int AvatarsOfName = 1;

    /// <summary>Figures of an event are many, and look the same.</summary>
    private const int AvatarsOfEvent = 2;

    private const int OrderPictures = 3;
    private const float PrewarmSeconds = 0.2f;

    private readonly Dictionary<GamePrefabEnum, CloneList> _cloneMap = [];
    private readonly Dictionary<string, CloneList> _flyFoodCloneMap = new(StringComparer.Ordinal);
    private readonly Dictionary<string, CloneList> _avatarCloneMap = new(StringComparer.Ordinal);
    private readonly Dictionary<int, SceneObject?> _prewarmedMaps = [];
    private readonly List<SceneObject> _warming = [];
    private SceneObject? _mainEffectRoot;
    private SceneObject? _flyFoodRoot;
    private SceneObject? _flyCoinRoot;
    private SceneObject _avatarRoot = null!;
    private bool _isInitDone;

    private static Stage Stage => Stage.Current;

    /// <summary>Makes the effects that all levels share. Only the first call does something.</summary>
    public void TryInit()
    {
        if (_isInitDone)
            return;
        _isInitDone = true;
        var root = Stage.Services.Find<UIRoot>()!.Root;
        _mainEffectRoot = root.Find("UIEffect")!;
        AddEffect(GamePrefabEnum.SmallFood, "SmallFood", 4, AddFlight);
        AddEffect(GamePrefabEnum.BigFood, "Bigfood", 2);
        AddEffect(GamePrefabEnum.Combo1, "Combo1_effect", 2, DrawOnTop);
        AddEffect(GamePrefabEnum.Combo2, "Combo2_effect", 2, DrawOnTop);
        AddEffect(GamePrefabEnum.Combo3, "Combo3_effect", 2, DrawOnTop);
        AddEffect(GamePrefabEnum.Combo4, "Combo4_effect", 2, DrawOnTop);
        AddEffect(GamePrefabEnum.Combo5, "Combo5_effect", 2, DrawOnTop);
        AddEffect(GamePrefabEnum.Happy, "CharacterHappy_effect", 4, DrawOnTop);
        AddEffect(GamePrefabEnum.InstantCook, "InstantCook", 6, DrawOnTop);
        AddEffect(GamePrefabEnum.FlyDish, "FlyDish", 8, AddFlight);
        AddEffect(GamePrefabEnum.FlyPraise, "FlyPraise", 4, AddFlight);
        Prewarm(Folder + "Effect/AnimatorPrewarmPoolCommon");
    }

    /// <summary>Makes what one level needs, below the nodes of its desk.</summary>
    public void PreloadGame(LevelCollection levelCollection)
    {
        var desk = levelCollection.DeskCtr;
        _flyFoodRoot = desk.FlyFoodRoot;
        _flyCoinRoot = desk.FlyCoinRoot;

        _flyFoodCloneMap.Clear();
        foreach (var picture in OrderPicturesOf(levelCollection))
        {
            var dishes = new CloneList(PicturePath(levelCollection, picture), desk.FlyFoodRoot);
            dishes.Add(FlyingDishes);
            _flyFoodCloneMap.Add(picture, dishes);
        }

        _avatarCloneMap.Clear();
        _avatarRoot = desk.NPCsNode;
        foreach (var name in AvatarConfig.Names)
            AddAvatars(name).Add(AvatarsOfName);
        foreach (var name in Manager<AvatarConfig>.Instance.GetActivityNames())
            AddAvatars(name).Add(AvatarsOfEvent);

        AddEffect(GamePrefabEnum.Pay, levelCollection.WorldConfig.PayEffect, 4, parent: desk.FlyCoinRoot);
        AddEffect(GamePrefabEnum.FlyCoin, levelCollection.WorldConfig.FlyCoinEffect, 4, AddFlight, desk.FlyCoinRoot);
    }

    /// <summary>A hidden effect of a kind.</summary>
    public SceneObject? GetClone(GamePrefabEnum kind) => _cloneMap.GetValueOrDefault(kind)?.GetFree();

    /// <summary>A hidden flying dish, by the name of its order picture.</summary>
    public SceneObject? GetFlyFoodClone(string orderPrefab) => _flyFoodCloneMap.GetValueOrDefault(orderPrefab)?.GetFree();

    /// <summary>A hidden figure of a guest.</summary>
    public SceneObject? GetAvatarClone(string avatarName) =>
        (_avatarCloneMap.GetValueOrDefault(avatarName) ?? AddAvatars(avatarName)).GetFree();

    /// <summary>Makes the pictures of all dishes of the level for one order bubble.</summary>
    public void PreloadOrderFood(LevelCollection levelCollection, SceneObject root)
    {
        foreach (var picture in OrderPicturesOf(levelCollection))
            new CloneList(PicturePath(levelCollection, picture), root).Add(OrderPictures);
    }

    /// <summary>A hidden picture of a food in an order bubble.</summary>
    public SceneObject? GetOrderFoodClone(LevelCollection levelCollection, SceneObject root, FoodConfig food)
    {
        for (var i = root.Children.Count - 1; i >= 0; i--)
        {
            var picture = root.Children[i];
            if (!picture.ActiveSelf && IsCopyOf(picture, food.OrderPrefab))
                return picture;
        }

        return new CloneList(PicturePath(levelCollection, food.OrderPrefab), root).GetFree();
    }

    /// <summary>Takes everything back, but for what is shown ahead: the level begins while that goes on.</summary>
    public void HideAll()
    {
        HideChildren(_mainEffectRoot);
        HideChildren(_flyFoodRoot);
        HideChildren(_flyCoinRoot);
    }

    /// <summary>Shows the moving things of a restaurant for a moment, so that none stutters when it first plays.</summary>
    public void PrewarmAnimatorGame(int mapId)
    {
        if (!_prewarmedMaps.ContainsKey(mapId))
            _prewarmedMaps.Add(mapId, Prewarm($"{Folder}Map{mapId}/AnimatorPrewarmPoolMap{mapId}"));
    }

    /// <summary>Forgets what was shown ahead, and frees the memory of pictures that nobody shows any more.</summary>
    public void ResetPrewarmAnimatorGame()
    {
        foreach (var made in _prewarmedMaps.Values.Reverse())
            made?.Destroy();
        _prewarmedMaps.Clear();
        _warming.Clear();
        Manager<ResourcesManager>.Instance.UnLoadAllCache();
    }

    private static IEnumerable<string> OrderPicturesOf(LevelCollection levelCollection) =>
        levelCollection.MapConfigSet.FoodConfigs
            .Select(food => food.OrderPrefab)
            .Where(picture => picture.Length > 0)
            .Distinct();

    private static string PicturePath(LevelCollection levelCollection, string picture) =>
        $"{Folder}Map{levelCollection.MapId}/{picture}";

    private static bool IsCopyOf(SceneObject picture, string name) =>
        picture.Name.Length == name.Length + "(Clone)".Length && picture.Name.StartsWith(name, StringComparison.Ordinal);

    private static void AddFlight(SceneObject copy) => copy.Add<FlyTransformEffect>();

    /// <summary>Events may dress their figures.</summary>
    private static void AddActions(SceneObject figure, string name)
    {
        var actions = figure.Add<SkeletonAnimationController>();
        if (ActivityUtils.GetAvatarSkin(name) is { } skin)
        {
            if (actions.SetSkin(skin))
                return;
            Stage.Log.Error($"PreloadAvatarClone skin error {name} {skin}");
        }

        actions.SetNoramlSkin();
    }

    private static void DrawOnTop(SceneObject copy)
    {
        if (copy.Get<Canvas>() is { } canvas)
            canvas.Order = OrderAboveLevel;
    }

    private void HideChildren(SceneObject? root)
    {
        if (!root.IsAlive())
            return;
        foreach (var child in root.Children)
        {
            if (!_warming.Contains(child))
                child.SetActive(false);
        }
    }

    private void AddEffect(GamePrefabEnum kind, string template, int count, Action<SceneObject>? prepare = null, SceneObject? parent = null)
    {
        var copies = new CloneList($"{Folder}Effect/{template}", parent ?? _mainEffectRoot!, prepare);
        copies.Add(count);
        _cloneMap[kind] = copies;
    }

    private CloneList AddAvatars(string name) =>
        _avatarCloneMap[name] = new CloneList("Character/" + AvatarConfig.PersonOf(name), _avatarRoot, figure => AddActions(figure, name));

    private SceneObject? Prewarm(string template)
    {
        if (Stage.Templates.Make(template, _mainEffectRoot) is not { } made)
            return null;
        _warming.Add(made);
        Stage.Tweens.Delay(
            PrewarmSeconds,
            () =>
            {
                _warming.Remove(made);
                made.SetActive(false);
            },
            made);
        return made;
    }
}
