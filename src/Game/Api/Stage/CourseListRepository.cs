/*
 * Fetches the course list with an empty request; the reply may be null.
 */
namespace Game;

public sealed class CourseListRepository(INetWork owner) : ApiRepository<CourseListRequest, CourseListResponse>(owner)
{
    public Task<CourseListResponse?> ApiCourseList() => Send(new());
}
