namespace Msg;

/// <summary>Rice, iron and mana have a number among the resources and another one among all things.</summary>
public static class ResourceTypes
{
    const int Offset = (int)ObjType.Rice - (int)ResourceType.Rice;

    public static ObjType ToObjType(this ResourceType resource) => (ObjType)(resource + Offset);
    public static ResourceType ToResourceType(this ObjType type) => (ResourceType)(type - Offset);
}
