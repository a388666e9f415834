#pragma once
// The lesson of one word card: the child paints a picture area by area, and the picture then comes to life in
// the child's colours. The component belongs on the main camera. Event lists in the scene say what moves and
// fades at each step.
#include "engine/draw/SpriteView.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "writing/painting/DrawerManager.h"
#include "writing/painting/NSButton.h"

namespace sprout {

// One entry of an event list: { "method": "FadePicture", "arguments": [1] }.
struct SceneCall {
  Ref<Object> target;  // the object whose components have the method; null: this lesson's object
  std::string method;
  Ref<Object> object;  // if set, passed as the first argument
  std::vector<Value> arguments;
};
using SceneCalls = std::vector<SceneCall>;

class MainActivity : public Component {
 public:
  enum class Marks { one, two, three, four, five, six, seven, eight, nine, ten, end, dragonBones, none };
  struct SceneObjectProperty {
    Ref<Object> sceneObject;
    Vec3 positon, scale{1, 1, 1};  // position and scale at the end of a move
    float fade_alpha = 0;
    Marks marks = Marks::one;
    float delay = 0;  // seconds before a fade begins
    std::string context = "这是一个说明";
  };
  struct SpriteProperty {
    Ref<SpriteView> sceneObject;
    int layer = 0;  // drawing order
  };
  using Callback = std::function<void(bool)>;
  using Showing = std::function<Task()>;

  Ref<Object> next, finish, pre;  // the buttons; `pre` is optional
  Ref<DrawerManager> drawerManager;
  Ref<Armature> dragonBones;
  int animation_clip = 0;  // the name of the final animation, unless the scene has a Draw.JsonMono
  SceneCalls BeforeStartEvent, StartEvent, EndEvent;
  std::vector<SceneCalls> Event;  // the calls for each step, run when the child goes on to the next one
  Ref<AudioSource> player;
  std::vector<Ref<Object>> picture_list, draw_picture_list;  // outline and canvas of each step
  std::vector<SceneObjectProperty> fade_obj, move_obj;
  // for each canvas, the part of the figure that gets its painting
  std::vector<Ref<Object>> dragonBones_replace_obj;
  std::vector<SpriteProperty> sprites;
  Asset<Clip> pre_clip;            // played while the result is saved
  std::vector<Asset<Clip>> clips;  // recordings of the word; the second one also plays at each step
  Action instanceActivity;         // starts the lesson; set only if the tutorial runs first
  int _step = 1;

  int step() const { return drawerManager ? drawerManager->step : 0; }  // number of the last completed step
  void Instance();                                                      // starts the lesson
  Task InitDrawable();
  void InitButton();
  void InitGameSet();
  void ReplaceDragonBones();
  Task Save();
  Seconds Say(Asset<Clip> clip);  // plays a clip and returns the time to wait for its end
  void PlayClip(Callback callback) { StartTask(IPlay(std::move(callback))); }
  Task IPlay(Callback callback);
  void PlayPreClip(Callback callback) { StartTask(IPrePlay(std::move(callback))); }
  Task IPrePlay(Callback callback);
  void ChangeDragonBonesStatus(bool play);
  void PlayDB();

  // Called by event lists; see MainActivityMoves.cpp. Numbers are indices in fade_obj, move_obj or sprites.
  Task ShowPicture(int i, float delay);
  void FadePicture(int i) { StartTask(ShowPicture(i, fade_obj.at(i).delay)); }
  void FadePicture(int i, int delay) { StartTask(ShowPicture(i, float(delay))); }
  void PictureEvent(int i) { StartTask(ShowPicture(i, 1.02f)); }
  void PictureEvent(Marks marks) { StartTask(MovePicture(marks)); }
  void PictureEvent(int start, int count, Marks mark) { StartTask(MovePicture(start, count, mark)); }
  void PictureEvent(int start, int count, Showing show_picture);
  void PictureEvent(int start, int count, Marks mark, Showing show_picture, int fade_index);
  void MovePicture(int i);
  Task MovePicture(Marks marks);
  Task MovePicture(int start, int count, Marks mark);
  Task MovePicture(int start, int count, Showing show_picture);
  Task MovePicture(int start, int count, Marks mark, Showing show_picture, int fade_index);
  void FindContextToMoveObject(const std::string& context);
  void SetDragonBonesPositionFromMoveObj(int i) { dragonBones->object->SetPosition(move_obj.at(i).positon); }
  void SetLayerForSpriteProperty(int i) { sprites.at(i).sceneObject->order = sprites.at(i).layer; }
  void SetLayerForSpritePropertyAll();
  void SetActiveTrue(Object* obj) { SetSceneObjectActive(obj, true); }
  void SetActiveFalse(Object* obj) { SetSceneObjectActive(obj, false); }
  void SetSceneObjectActive(Object* obj, bool value);
  void SetSceneObjectActive(const std::vector<Ref<Object>>& objs, bool value);
  void TestDialog() const { LogInfo("Dialog"); }

  void Awake() override;
  void Start() override;

 private:
  void Invoke(const SceneCalls& calls);
  void NoteOrigin(size_t index);
  void SayWord();
  void OnNext();
  void OnPrevious();
  void OnFinish();

  NSButtonManager buttons;
  std::vector<Vec3> origin_pos;  // position of the first moving picture at each step
  bool isBusy = false;           // the buttons do nothing: a step is changing, or the picture is finished
};
DESCRIBE_ENUM(MainActivity::Marks, one, two, three, four, five, six, seven, eight, nine, ten, end,
              dragonBones, none);

}  // namespace sprout
