namespace Game.InGame.Battle;

/// <summary>
/// The random numbers of a battle, from Knuth's subtractive generator. The server must draw the same numbers from the same seed, so the algorithm is
/// written out here, where no change in a library can affect it.
/// </summary>
public sealed class BattleRandom
{
    const int Max = int.MaxValue, Size = 55, Lag = 21;

    readonly int[] numbers = new int[Size];
    int at = Size - 1;

    /// <summary>Numbers drawn so far.</summary>
    public int Samples { get; private set; }

    public BattleRandom(int seed)
    {
        int last = 161803398 - (seed == int.MinValue ? Max : Math.Abs(seed)), next = 1;
        numbers[Size - 1] = last;
        for (int i = 1; i < Size; i++)
        {
            int place = Lag * i % Size - 1;
            numbers[place] = next;
            (last, next) = (next, Positive(last - next));
        }
        for (int round = 0; round < 4; round++)
            for (int i = 0; i < Size; i++)
                numbers[i] = Positive(numbers[i] - numbers[(i + 31) % Size]);
    }

    /// <summary>A number from min to below max; it takes one sample even where there is nothing to choose.</summary>
    public int RandRange(int min, int max)
    {
        Samples++;
        at = (at + 1) % Size;
        int sample = numbers[at] - numbers[(at + Lag) % Size];
        if (sample == Max) sample--;
        numbers[at] = sample = Positive(sample);
        return (int)(sample * (1.0 / Max) * ((long)max - min)) + min;
    }

    static int Positive(int number) => number < 0 ? number + Max : number;
}
