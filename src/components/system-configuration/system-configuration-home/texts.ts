/*
 * Holds the texts of the setup wizard. Those with a name in braces are templates for `format`, and
 * the name must match the key that the caller passes: `entity` with "Brimora Bank" becomes "Entity
 * : Brimora Bank".
 */
import { bundle } from "@/resources/bundle";

/**
 * The tests find buttons, fields and messages by these words, for example "Get Started", "Entity
 * Id" and "will be deleted", so a changed wording has to be changed there too.
 */
export const nls = bundle("system-configuration-home", {
  header: "System Configuration",
  welcomeStep: "Welcome",
  welcome: "Welcome to System Setting Configuration",
  info: "This wizard gives you a quick and easy method to configure the System.",
  next: "Just keep clicking Next until you finish.",
  getStarted: "Get Started",
  continue: "Continue",
  selectTimeZone: "Select Time Zone",
  selectHost: "Select Host",
  entitiesStep: "Entities",
  multiEntity: "Does your setup has Multi Entity",
  multiEntityTip:
    "Multi Entity is a capability of the system wherein multiple entities/brands of the same bank can run on the same platform",
  dataSharing: "Does your setup has data sharing",
  multiEntitySetup: "Multi Entity Setup",
  entityId: "Entity Id",
  entityName: "Entity Name",
  timeZone: "Time Zone",
  timeZoneComment: "Entity specific Time Zone",
  addEntity: "Add entity",
  sameEntity: "An entity with this ID already exists.",
  deletes: "{entities} will be deleted. Do you want to continue?",
  entity: "Entity : {entity}",
  mandatory: "Mandatory Day 1 properties",
  lost: "All changes made will be lost. Do you want to continue?",
  nextEntity: "The entity has been saved successfully. Please continue with next Entity.",
  confirm: "Confirm",
  confirmation: "Confirmation",
  saved:
    "System configurations have been saved successfully for selected entities, please re-start the application for the changes to take effect.",
});
