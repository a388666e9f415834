#pragma once
// A path in the world that code finds by name, for example for a guiding finger, a flying object or a written
// stroke.
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// The format in which paths are stored with a character.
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
  int nodeCount = 2;                // must be updated by whoever changes `nodes`
  std::vector<Vec3> m_localPoint;   // the nodes in the object's coordinates; see RefreshPoint
  bool m_IsMotionNodes = true;      // if true, the nodes stay in place when the object moves
  Vec3 m_offset;
  // These fields are used only by scene editors.
  Color pathColor{0, 1, 1, 1};
  bool pathVisible = true, initialized = false;
  std::string initialName;

  // Enabled paths by their names in lower case. Disabling a path frees its name.
  static inline std::map<std::string, Ref<TweenPath>> paths;

  // Finds an enabled path; case doesn't matter. If several have the same name, the first one is found. Empty,
  // with a line in the log, if there is none.
  static std::optional<std::vector<Vec3>> GetPath(const std::string& requestedName);
  static std::optional<std::vector<Vec3>> GetPathReversed(const std::string& requestedName);

  static std::vector<Vec2> GetFlatPath(const std::string& requestedName);  // empty if there is no such path
  std::vector<Vec2> WorldPoints() const { return {nodes.begin(), nodes.end()}; }
  std::vector<Vec3> TurnWorldToLocal() const;
  void RefreshLocalPoint() { m_localPoint = TurnWorldToLocal(); }
  void RefreshPoint();  // moves the nodes along with the object
  WordStrokes SaveNodes() const;
  void InitPath(const WordStrokes& wordStrokes);

  void OnEnable() override;
  void OnDisable() override;

 private:
  std::string registered;
};

// Moves an object along a path from GetPath. The object keeps its z coordinate.
Tween MoveAlong(Object* object, const std::same_as<std::vector<Vec3>> auto& path, TweenOptions options = {},
                bool smooth = false) {
  return MoveAlong(object, std::vector<Vec2>(path.begin(), path.end()), std::move(options), smooth);
}

}  // namespace sprout
