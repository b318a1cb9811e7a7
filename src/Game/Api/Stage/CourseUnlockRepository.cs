/*
 * Asks for a course unlock without naming a course in the arguments.
 */
namespace Game;

public sealed class CourseUnlockRepository(INetWork owner) : ApiRepository<CourseUnlockRequest, CourseUnlockResponse>(owner)
{
    public Task<CourseUnlockResponse?> ApiCourseUnlock() => Send(new());
}
