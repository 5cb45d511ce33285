void surface(in Point at, inout Surface made)
{
}
