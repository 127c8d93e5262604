namespace Game.Server;

/// <summary>A part of the game that the server answers for. The server finds every class of this kind by itself when it starts.</summary>
interface IFeature
{
    /// <summary>Tells which method answers which request, and what has to be done as time passes.</summary>
    static abstract void Register(Requests requests, World world);
}
