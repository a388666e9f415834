#pragma once
// Small components from which the scene of a word card is put together.
#include <map>

#include "engine/core/ScenePart.h"
#include "engine/sound/AudioSource.h"

namespace sprout::Draw {
namespace Manager {

// Lets either the course or the lesson run. It stands on the main camera.
class GameManager : public Component {
 public:
  static constexpr std::string_view texture_path = "CategoryPic/";
  // Where the result is cut out, in pixels of a screen of 1024 × 768.
  static constexpr float rect_start_x = 89.7f, rect_start_y = 158.3f, rect_area_x = 566.7f,
                         rect_area_y = 578.1f;

  std::string name_MainActivity, name_CourseScript;  // of their objects
  bool needCourse = false;                           // the course comes first
  Vec2 rect_offset;                                  // in units, for a figure that stands elsewhere
  Ref<Component> Current;

  void ChangeStatus(const std::string& key);  // "activity" or "course"
  void EnableCurrent();
  void DisableCurrent();
  void GameSet();    // the picture is finished: no more strokes or buttons
  Box rect() const;  // the result's place in the world, the same on every screen

  void Awake() override;

 private:
  std::map<std::string, Ref<Component>> status;
};

}  // namespace Manager

// Slides its object off to the right after a while, and back when it is tapped.
class AutoHide : public Component {
 public:
  bool isAuto = false;  // "auto" in scenes
  float hide_time = 2, hide_cost_time = 1.5f, show_cost_time = 0.4f;
  bool hided = false;

  void Hide();
  void Show();
  void AlwaysShow();

  void Start() override;
  void Update() override;

 private:
  Vec2 origin_pos;
  float current_time = 0;
  bool start = false;
};

class RandomMusic : public ScenePart<RandomMusic> {
 public:
  Ref<AudioSource> player;
  std::vector<Asset<Clip>> clips;

  void PlayRandomMusic();
};

// The animations that the painted figure plays at the end, one after the other.
class JsonMono : public ScenePart<JsonMono> {
 public:
  struct IModelDataSet1 {
    std::string n;
  };
  struct IModel {
    int access_code = 0;  // 0: the list is not used
    std::vector<IModelDataSet1> state;
  };
  std::string jsondata = R"({"access_code" : "0","state":[{"n":"0"}]})";
  int index = 0;  // of the one that plays

  std::vector<std::string> GetState() const;  // one empty name when the list is not used
  void Awake() override;

 private:
  IModel model;
};

}  // namespace sprout::Draw
