/*
 * Turns the device's activation messages into reports to advertisers, and tells the device when an
 * answer comes back. CreateActivationReceivers sets up one object per sub-app. Its methods take
 * the identifier from the message and send it through the data class of that sub-app, with Answer
 * as the shared callback.
 */
#include "sharing/attribution/ActivationReceivers.h"

#include "accounts/AccountClient.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "sharing/attribution/PromotionDal.h"

namespace sprout {

// Base of the three receivers. Its functions are static, so an answer that arrives late doesn't
// depend on a receiver that still exists.
struct ActivationReceiver : Component {
  static void SetActivationSucceeded() { HostDevice::TellAndroid("ActivationSucceeded"); }
  // Adapts the callback's signature. The flag is ignored, so the device gets the same message for
  // true and for false.
  static void Answer(bool) { SetActivationSucceeded(); }
};

// The method names are the messages that the device sends, so renaming one needs the same change
// on the device's side. The type "1" marks an activation; PromotionService sends "2" and "3" for
// its later reports.
struct AndroidRequestObject : ActivationReceiver {
  void RequestHuaweiActivate(std::string oaid) { UserDal().HuaweiActivate("1", oaid, Answer); }
  void RequestOppoActivate(std::string oaid) { UserDal().OppoActivate("1", oaid, Answer); }
  void RequestOppoOcpcActivate(std::string oaid) { UserDal().OppoOcpcActivate("1", oaid, Answer); }
  void RequestVivoActivate(std::string oaid) { UserDal().VivoActivate("1", oaid, Answer); }
  void RequestBaiduActivate(std::string oaid) { UserDal().BaiduActivate("1", oaid, Answer); }
  void RequestXiaomiActivate(std::string oaid) { UserDal().XiaomiActivate("1", oaid, Answer); }
  void RequestBaiduOcpcActivate(std::string oaid) { UserDal().BaiduOcpcActivate("1", oaid, Answer); }
  void RequestUcPopActivate(std::string oaid) { UserDal().UcPopActivate("1", oaid, Answer); }
  void RequestHonorActivate(std::string oaid) { UserDal().HonorActivate("1", oaid, Answer); }
  void RequestDouyinActivate(std::string oaid) { UserDal().DouyinActivate("1", oaid, Answer); }
};
DESCRIBE(AndroidRequestObject, Method(RequestHuaweiActivate), Method(RequestOppoActivate),
         Method(RequestOppoOcpcActivate), Method(RequestVivoActivate), Method(RequestBaiduActivate),
         Method(RequestXiaomiActivate), Method(RequestBaiduOcpcActivate), Method(RequestUcPopActivate),
         Method(RequestHonorActivate), Method(RequestDouyinActivate));

// Has the same message names as AndroidRequestObject for the advertisers they share. Only the name
// of the receiving object decides which sub-app's server gets the report.
struct AndroidRequestAbc : ActivationReceiver {
  void RequestOppoOcpcActivate(std::string oaid) {
    EnglishPromotionDal().OppoOcpcActivate("1", oaid, Answer);
  }
  void RequestOppoActivate(std::string oaid) { EnglishPromotionDal().OppoActivate("1", oaid, Answer); }
  void RequestVivoActivate(std::string oaid) { EnglishPromotionDal().VivoActivate("1", oaid, Answer); }
  void RequestXiaomiActivate(std::string oaid) { EnglishPromotionDal().XiaomiActivate("1", oaid, Answer); }
  void RequestHonorActivate(std::string oaid) { EnglishPromotionDal().HonorActivate("1", oaid, Answer); }
};
DESCRIBE(AndroidRequestAbc, Method(RequestOppoOcpcActivate), Method(RequestOppoActivate),
         Method(RequestVivoActivate), Method(RequestXiaomiActivate), Method(RequestHonorActivate));

struct AndroidRequestKnow : ActivationReceiver {
  void RequestOppoOcpcActivate(std::string oaid) { SimpleDal().OppoOcpcActivate("1", oaid, Answer); }
  void RequestOppoActivate(std::string oaid) { SimpleDal().OppoActivate("1", oaid, Answer); }
  void RequestVivoActivate(std::string oaid) { SimpleDal().VivoActivate("1", oaid, Answer); }
  // This message exists just for the knowledge courses, whose data class adds the matching method
  // to those it inherits.
  void RequestBaiduTgActivate(std::string oaid) { SimpleDal().BaiduTgActivate("1", oaid, Answer); }
};
DESCRIBE(AndroidRequestKnow, Method(RequestOppoOcpcActivate), Method(RequestOppoActivate),
         Method(RequestVivoActivate), Method(RequestBaiduTgActivate));

// Call this once, since each call creates a new set of objects.
void CreateActivationReceivers() {
  for (const char* name : {"AndroidRequestObject", "AndroidRequestAbc", "AndroidRequestKnow"}) {
    Object* receiver = Object::Create(name);
    // The same string names the object and the component type, so an entry in the list must match
    // both the device's target and a described struct.
    receiver->Add(name);
    World::Keep(receiver);
  }
}

}  // namespace sprout
