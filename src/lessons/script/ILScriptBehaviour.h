#pragma once
// The class on which the scripts of lessons can build: it keeps the parameters that the scene gives them.
//
//   Card = class("Lesson.Card", ILScriptBehaviour)
//   function Card:Start() self.speed = self:GetFloatParam("speed", 1) end
//
// GetStringParam, GetIntParam, GetFloatParam and GetBoolParam give their second argument when the parameter
// is missing or unreadable, GetObjectParam nothing; each warns.
namespace sprout {

class ScriptDomain;
void AddScriptBase(ScriptDomain& domain);

}  // namespace sprout
