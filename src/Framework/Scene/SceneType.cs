/*
 * Gives each scene one shared object, so that TransitionManager can compare scenes by reference.
 * The private constructor keeps other code from adding more. Name finds the scene in the host,
 * while Index goes into the SceneLoad event, so listeners depend on the numbers staying as they
 * are.
 */
using System.Runtime.CompilerServices;

namespace Tavix.Scene;

/// <summary>The scenes by name. Events identify them by number.</summary>
public sealed class SceneType
{
    /// <summary>
    /// The compiler passes the name of the field being initialised, so Account = new(1) gets the
    /// name "Account". Renaming a field therefore changes the name under which TransitionManager
    /// looks up, loads and unloads the scene.
    /// </summary>
    SceneType(int index, [CallerMemberName] string name = "")
    {
        Index = index;
        Name = name;
    }

    public int Index { get; }
    public string Name { get; }

    /// <summary>
    /// Makes log messages readable, such as "Scene Home".
    /// </summary>
    public override string ToString() => Name;

    public static readonly SceneType Account = new(1);
    public static readonly SceneType BootScene = new(2);
    public static readonly SceneType CharacterViewer = new(3);
    public static readonly SceneType Chat = new(4);
    /// <summary>The garden, to which the player returns from everywhere.</summary>
    public static readonly SceneType CityScene = new(5);
    /// <summary>The battle.</summary>
    public static readonly SceneType CoreGame = new(6);
    public static readonly SceneType DebugLoginScene = new(7);
    public static readonly SceneType GachaScene = new(8);
    public static readonly SceneType Home = new(9);
    public static readonly SceneType LeaderBoard = new(10);
    public static readonly SceneType LoadingTransition = new(11);
    public static readonly SceneType MailBox = new(12);
    public static readonly SceneType ScenarioPlayer = new(13);
    public static readonly SceneType ScenarioViwer = new(14);
    public static readonly SceneType ShopScene = new(15);
    public static readonly SceneType SoundPlayer = new(16);
    public static readonly SceneType Story = new(17);
    public static readonly SceneType TitleScene = new(18);
    public static readonly SceneType UiTextTest = new(19);
    public static readonly SceneType VfxViewer = new(20);
    /// <summary>No scene. Also used for the global scene, which always exists.</summary>
    public static readonly SceneType None = new(21);
    public static readonly SceneType MenuTest = new(22);
}
