namespace Msg;

/// <summary>Converts between the two enumerations that contain rice, iron and mana.</summary>
public static class ResourceTypes
{
    const int Offset = (int)ObjType.Rice - (int)ResourceType.Rice;

    public static ObjType ToObjType(this ResourceType resource) => (ObjType)(resource + Offset);
    public static ResourceType ToResourceType(this ObjType type) => (ResourceType)(type - Offset);
}
