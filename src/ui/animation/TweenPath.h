#pragma once
// A named path in the world, which code finds by its name. It can guide a pointing finger or a flying object,
// or describe a stroke of a character.
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// The file format in which the paths of a character's strokes are stored.
struct NodeVector3 {
  float x = 0, y = 0, z = 0;
};
struct WordStrokes {
  std::string pathName;
  NodeVector3 objectPosition;
  std::vector<NodeVector3> nodes;
};

class TweenPath : public Component {
 public:
  std::string pathName;
  std::vector<Vec3> nodes{{}, {}};  // the path's points, as positions in the world
  int nodeCount = 2;  // the number of points in `nodes`; code that changes `nodes` must update it
  // The points of `nodes` in the coordinates of the path's object; see RefreshPoint.
  std::vector<Vec3> m_localPoint;
  // If true, the points keep their positions in the world when the path's object moves.
  bool m_IsMotionNodes = true;
  Vec3 m_offset;
  // The following fields are only used by scene editors.
  Color pathColor{0, 1, 1, 1};
  bool pathVisible = true, initialized = false;
  std::string initialName;

  // All enabled paths by their names in lower case. When a path is disabled, its name becomes free.
  static inline std::map<std::string, Ref<TweenPath>> paths;

  // Returns the points of the enabled path with this name. Capital and small letters count as equal. If
  // several paths have the same name, the first one is used. If there is none, the result is empty and a
  // warning is logged.
  static std::optional<std::vector<Vec3>> GetPath(const std::string& requestedName);
  static std::optional<std::vector<Vec3>> GetPathReversed(const std::string& requestedName);

  // Returns the points of a path without their z coordinates; empty if there is no path with this name.
  static std::vector<Vec2> GetFlatPath(const std::string& requestedName);
  std::vector<Vec2> WorldPoints() const { return {nodes.begin(), nodes.end()}; }
  std::vector<Vec3> TurnWorldToLocal() const;
  void RefreshLocalPoint() { m_localPoint = TurnWorldToLocal(); }
  void RefreshPoint();  // moves the nodes together with the path's object
  WordStrokes SaveNodes() const;
  void InitPath(const WordStrokes& wordStrokes);

  void OnEnable() override;
  void OnDisable() override;

 private:
  std::string registered;
};

// Moves an object along a path that GetPath has returned. The object keeps its own z coordinate.
Tween MoveAlong(Object* object, const std::same_as<std::vector<Vec3>> auto& path, TweenOptions options = {},
                bool smooth = false) {
  return MoveAlong(object, std::vector<Vec2>(path.begin(), path.end()), std::move(options), smooth);
}

}  // namespace sprout
