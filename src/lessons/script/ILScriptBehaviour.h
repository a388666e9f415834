#pragma once
// The Lua class from which the scripts of lessons can derive. It gives them the parameters that are written
// in the scene file:
//
//   Card = class("Lesson.Card", ILScriptBehaviour)
//   function Card:Start() self.speed = self:GetFloatParam("speed", 1) end
//
// There are functions for each type: GetStringParam, GetIntParam, GetFloatParam and GetBoolParam. If the
// parameter is missing or invalid, they log a warning and return their second argument. GetObjectParam
// returns nil in that case.
namespace sprout {

class ScriptDomain;
void AddScriptBase(ScriptDomain& domain);

}  // namespace sprout
