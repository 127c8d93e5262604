namespace Art;

/// <summary>
/// A piece of music that loops, as a text that a musician can read:
/// <code>
/// key F                                the tunes' signature
/// * flute 73 100 60 50                 an instrument: General MIDI program, volume, place (0 left, 127 right), room, middle of its chords
/// * drums kit 0 109                    the drums: their set, volume, room
/// # A F C/E Gm7,C7                     a section and its chords, a bar each; a comma divides a bar
/// flute !mf! c d f a3 g f | g3 e c4    what the instrument plays there: a tune in abc notation, in eighths
/// # B = A                              a section like A but for the lines that follow
/// </code>
/// A line can also contain a pattern in place of a tune: "pad" holds the chords, "arp 0.2.1.2." plays their notes one by one, "comp x-.x" plays
/// them in a rhythm, "bass 1--5n" plays a bass line (n leads to the next chord), "under flute" follows a tune in thirds and sixths,
/// "hit k...s... h.h.h.h." plays drums (capitals are louder), and "-" is silent. The bars of a pattern are separated by "|" and repeated.
/// </summary>
/// <param name="Tempo">Beats a minute.</param>
/// <param name="Form">The sections in the order in which they are played: "A A2 B".</param>
/// <param name="Beats">The beats in a bar.</param>
/// <param name="Swing">How late the second eighth of a beat is played, as a share of the beat.</param>
public sealed record Song(string Name, double Tempo, string Form, string Text, double Beats = 4, double Swing = 0);
