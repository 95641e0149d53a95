/*
 * Puts the user's preferences and the panels for unbinding devices on one page. The preferences
 * share one loaded record and its save function, which they get as their rootModel. The unbinding
 * panels get neither and stand outside Loaded.
 */
import { NamedComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { screen } from "@/framework/screen";
import { genericSettings } from "./view-model";

/**
 * Each entry is spread into the props of NamedComponent, and the order here is the order on the
 * page.
 */
const preferences = [
  { name: "feedback-preference", family: "feedback" },
  { name: "veltrane-live-preference", family: "security" },
  { name: "otp-preference", family: "security" },
];
const unbindings = ["device-unbinding", "push-unbinding", "wearable-device-unbinding"];

export default screen(
  genericSettings,
  ({ payload: reading }) => (
    <>
      <Loaded reading={reading}>
        {({ record: payload, save: preferenceUpdate }) =>
          preferences.map((setting) => <NamedComponent key={setting.name} {...setting} rootModel={{ payload, preferenceUpdate }} />)
        }
      </Loaded>
      {unbindings.map((name) => (
        <NamedComponent key={name} name={name} family="security" />
      ))}
    </>
  ),
  { reads: "payload" },
);
