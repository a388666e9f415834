#pragma once
// Small components that the scenes of word cards are built from.
#include <map>

#include "engine/core/ScenePart.h"
#include "engine/sound/AudioSource.h"

namespace sprout::Draw {
namespace Manager {

// Switches between the tutorial and the lesson, so that only one of them runs. The component belongs on the
// main camera.
class GameManager : public Component {
 public:
  static constexpr std::string_view texture_path = "CategoryPic/";
  // The part of the screen that is saved as the result, in pixels of a 1024 × 768 screen.
  static constexpr float rect_start_x = 89.7f, rect_start_y = 158.3f, rect_area_x = 566.7f,
                         rect_area_y = 578.1f;

  std::string name_MainActivity, name_CourseScript;  // names of the objects that have the two components
  bool needCourse = false;                           // whether the tutorial runs before the lesson
  Vec2 rect_offset;                                  // offset in units, for figures that stand elsewhere
  Ref<Component> Current;

  void ChangeStatus(const std::string& key);  // starts the lesson ("activity") or the tutorial ("course")
  void EnableCurrent();
  void DisableCurrent();
  void GameSet();    // ends the painting: turns off strokes and buttons, and asks for the last tap
  Box rect() const;  // the area that is saved as the result, in world units; the same on every screen

  void Awake() override;

 private:
  std::map<std::string, Ref<Component>> status;
};

}  // namespace Manager

// Slides its object off the screen to the right after a while, and back when it is tapped.
class AutoHide : public Component {
 public:
  bool isAuto = false;  // the field "auto" of scene files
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

// The animations that the painted figure plays at the end, in order.
class JsonMono : public ScenePart<JsonMono> {
 public:
  struct IModelDataSet1 {
    std::string n;
  };
  struct IModel {
    int access_code = 0;  // 0: the list `state` is not used
    std::vector<IModelDataSet1> state;
  };
  std::string jsondata = R"({"access_code" : "0","state":[{"n":"0"}]})";
  int index = 0;  // index of the current animation

  // the animations' names; a single empty name if the list isn't used
  std::vector<std::string> GetState() const;
  void Awake() override;

 private:
  IModel model;
};

}  // namespace sprout::Draw
