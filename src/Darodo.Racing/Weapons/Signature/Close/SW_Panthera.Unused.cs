/*
 * PutCage hands straight over to FireProjectile, with no check of its own.
 */
namespace Darodo.Racing;

public sealed partial class SW_Panthera
{
    public void PutCage() => FireProjectile();
}
