using System.Reflection;
using System.Runtime.CompilerServices;
using Art;
using Game.City;
using Game.InGame.Battle;
using Tavix.Engine;
using Tavix.Scene;

namespace Game;

/// <summary>
/// Compiles the game's code on a free processor while the player looks at the title.
/// Otherwise the code of each screen would be compiled in the frame in which it first opens.
/// </summary>
public static class EarlyCompiler
{
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
    const int MethodsInBatch = 2500;

    /// <summary>
    /// After compiling, the runtime stops the game to register the new code. Without pauses that would take as long as three frames.
    /// </summary>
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
#pragma warning disable RS0030 // This thread does nothing else meanwhile.
            Thread.Sleep(Pause);
#pragma warning restore RS0030
        }
    }

    /// <summary>Leaves out the classes of the protocol, which are large and mostly unused.</summary>
    static bool IsWorthIt(Type type) => !type.ContainsGenericParameters && type.Namespace != nameof(Msg);

    /// <summary>Leaves out most of the methods that the compiler generates for records, since they are rarely used.</summary>
    static bool IsWorthIt(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, Name: not ("PrintMembers" or "ToString" or "Deconstruct") }
        && method.GetMethodBody() != null;
}
