namespace Game.Server;

/// <summary>A part of the game on the server. When the server starts, it finds all classes that implement this.</summary>
interface IFeature
{
    /// <summary>Registers the methods that handle requests, and those that must run as time passes.</summary>
    static abstract void Register(Requests requests, World world);
}
