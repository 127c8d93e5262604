using System.Reflection;
using System.Runtime.CompilerServices;
using Art;
using Game.City;
using Game.InGame.Battle;
using Tavix.Engine;
using Tavix.Scene;

namespace Game;

/// <summary>
/// Compiles the game's code on a spare processor while the player looks at the title. Otherwise each screen would be compiled
/// in the very frame in which it first opens.
/// </summary>
public static class EarlyCompiler
{
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
    const int MethodsInBatch = 2500;

    /// <summary>When compiling rests, the runtime holds up the game to take note of all that is new. Without pauses that would last three frames.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(.25);
    static readonly Type[] OneOfEachAssembly = [typeof(GameHost), typeof(SceneController), typeof(Ink), typeof(BattleCore), typeof(CityController)];

    public static Task Run(TimeSpan after) => Task.Delay(after).ContinueWith(_ => Compile(), TaskContinuationOptions.LongRunning);

    static void Compile()
    {
        var types = OneOfEachAssembly.SelectMany(type => type.Assembly.GetTypes()).Where(IsWorthIt);
        var methods = types.SelectMany(type => type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared))).Where(IsWorthIt);
        foreach (var batch in methods.Chunk(MethodsInBatch))
        {
            foreach (var method in batch) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            Thread.Sleep(Pause);
        }
    }

    /// <summary>The classes of the protocol are large, and little of them ever runs.</summary>
    static bool IsWorthIt(Type type) => !type.ContainsGenericParameters && type.Namespace != nameof(Msg);

    /// <summary>Most of what the compiler writes for records never runs.</summary>
    static bool IsWorthIt(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, Name: not ("PrintMembers" or "ToString" or "Deconstruct") }
        && method.GetMethodBody() != null;
}
