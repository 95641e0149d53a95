/*
 * Shows the security settings as cards that open their screens. The list starts with the entries
 * for everyone and gains those for the phone's login once the view model knows that this user owns
 * it. Each listed entry must also pass canOpen. The two watch cards follow separately and depend
 * on reachesWatch alone.
 */
import {
  type Icon,
  IconBell,
  IconDeviceMobile,
  IconDeviceWatch,
  IconEye,
  IconFaceId,
  IconFingerprint,
  IconGridDots,
  IconHelpCircle,
  IconLock,
  IconMessage,
  IconPassword,
} from "@tabler/icons-react";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "../security-menu.texts";
import { securityMenu } from "./view-model";

interface Entry {
  /**
   * The label selects the card's text and is also its React key, so no two entries shown together
   * may share one.
   */
  label: keyof typeof nls.labels;
  Icon: Icon;
  component: string;
  /**
   * Handed to the screen when it opens; entries without params need none.
   */
  params?: object;
}

/**
 * These don't depend on who owns the phone, but canOpen can still hide them.
 */
const always: Entry[] = [
  { label: "changePassword", Icon: IconLock, component: "change-password" },
  { label: "setSecurityQuestion", Icon: IconHelpCircle, component: "view-user-security-question" },
  { label: "deviceUnbinding", Icon: IconDeviceMobile, component: "device-unbinding" },
  { label: "pushUnbinding", Icon: IconBell, component: "push-unbinding" },
  { label: "smsAndMissedCallBanking", Icon: IconMessage, component: "sms-and-missed-call-banking" },
];

/**
 * Builds an entry that goes through the password check first. For example, manage("managePin",
 * "pin", IconPassword) opens security-landing with type "pin", and that screen then leads to the
 * PIN.
 */
const manage = (label: Entry["label"], type: string, Icon: Icon): Entry => ({
  label,
  Icon,
  component: "security-landing",
  params: { type },
});

/**
 * The keys match the values of the view model's body, so forOwner can look up the one entry that
 * suits this phone.
 */
const byBody = {
  touchID: manage("manageTouchID", "touchID", IconFingerprint),
  faceID: manage("manageFaceID", "faceID", IconFaceId),
};

/** Entries for the user whose PIN or other login method is set up on this phone. */
const forOwner = (body?: keyof typeof byBody): Entry[] => [
  manage("managePin", "pin", IconPassword),
  manage("managePattern", "pattern", IconGridDots),
  ...(body ? [byBody[body]] : []),
  { label: "patternVisiblity", Icon: IconEye, component: "pattern-visibility" },
];

export default screen(
  securityMenu,
  (vm, dashboard) => (
    <CardGrid>
      {[...always, ...(vm.ownsPhone ? forOwner(vm.body) : [])].map(
        ({ label, Icon, component, params }) =>
          canOpen(component) && (
            <Card key={label} title={nls.labels[label]} icon={<Icon />} onClick={() => dashboard.loadNamed(component, params)} />
          ),
      )}
      {vm.reachesWatch && (
        <>
          <Card
            title={nls.labels.wearableSetPin}
            icon={<IconDeviceWatch />}
            onClick={() => dashboard.loadComponent("wearable-instructions")}
          />
          <Card title={nls.labels.wearableResetPin} icon={<IconDeviceWatch />} onClick={vm.resetWearablePin} />
        </>
      )}
    </CardGrid>
  ),
  { heading: nls.header },
);
