using Tavix.Engine;

namespace Tavix.Controls;

/// <summary>Reads and sets a group of toggles by index or by an enumeration. The index of a toggle is its position among its siblings.</summary>
public static class ToggleGroupExtension
{
    extension(ToggleGroup group)
    {
        /// <summary>Calls back with the index of each toggle that is turned on.</summary>
        public void OnValueChanged(Action<int> callback)
        {
            foreach (var toggle in Shown(group))
                toggle.Changes.Listen(group, _ =>
                {
                    if (toggle.IsOn) callback(toggle.Node.Index);
                });
        }

        public void OnValueChanged<T>(Action<T> callback) where T : struct, Enum => group.OnValueChanged((int number) => callback(ToMember<T>(number)));

        public int GetSelected() => Shown(group).First(toggle => toggle.IsOn).Node.Index;
        public T GetSelected<T>() where T : struct, Enum => ToMember<T>(group.GetSelected());

        public void Select(int number) => Shown(group).First(toggle => toggle.Node.Index == number).IsOn = true;
        public void Select(Enum member) => group.Select(Convert.ToInt32(member, null));

        /// <param name="index">The index among the toggles only.</param>
        public Toggle? GetToggle(int index) => Shown(group).ElementAtOrDefault(index);
        public Toggle? GetToggle(Enum member) => group.GetToggle(Convert.ToInt32(member, null));
    }

    static IEnumerable<Toggle> Shown(ToggleGroup group) => group.Toggles.Where(toggle => toggle.Node.Active);

    static T ToMember<T>(int number) where T : struct, Enum => (T)Enum.ToObject(typeof(T), number);
}
