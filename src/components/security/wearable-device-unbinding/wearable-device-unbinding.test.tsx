/*
 * Runs one scenario on three panels that differ in what they unregister. An Android device is
 * registered, its first withdrawal fails, and the second succeeds despite further clicks in
 * between.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { Preferences } from "@/base-models/plugins/shell";
import { baseService } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { open } from "@/test/open";

vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", () => ({ getInstance: async () => ({ callBehaviour: () => "" }) }));

const switchOf = (name: string) => screen.getByRole("switch", { name });

// Each row holds the panel, the address for registering a device, and the part of the address for
// withdrawing it that stands before the operating system.
test.each([
  ["wearable-device-unbinding", "mobileClient/wearable", "wearable/os"],
  ["device-unbinding", "mobileClient", "os"],
  ["push-unbinding", "mobileClient/pushRegistration", "pushToken/os"],
])(
  "%s withdraws the registration of all devices with one operating system by one request, which can be repeated if it fails",
  async (panel, binding, kept) => {
    signIn("retail");
    await Preferences.set({ key: "push_status", value: "ALLOWED" }); // would make the phone register again
    await baseService.add({ url: binding, body: { os: "ANDROID" } });
    await open(panel);
    await waitFor(() => expect(switchOf("Android Devices")).toBeChecked());
    // No iOS device is registered, so there is nothing to switch off.
    expect(switchOf("iOS Devices")).toBeDisabled();

    const address = `DELETE mobileClient/${kept}/ANDROID`;
    bank.fail(address);
    await userEvent.click(switchOf("Android Devices"));
    expect(await screen.findByRole("alert")).toBeVisible();
    // A failure must leave the switch usable for another try.
    expect(switchOf("Android Devices")).toBeEnabled();

    await userEvent.click(switchOf("Android Devices")); // off again, as the failure has undone the first change
    // Holds back the answer, so that the clicks below fall into the time when the request is still
    // running.
    const release = bank.hold(address);
    await userEvent.click(switchOf("Android Devices"));
    await userEvent.click(switchOf("Android Devices")); // like the click before, has no effect, as the switch is now disabled
    release();
    await waitFor(() => expect(switchOf("Android Devices")).toBeDisabled());
    expect(switchOf("Android Devices")).not.toBeChecked();
    // The failed request and its repetition. The extra clicks have added none.
    expect(bank.sent(address)).toHaveLength(2);
    // Only the push panel removes the status that would make the phone register again; the others
    // must leave it alone.
    expect((await Preferences.get({ key: "push_status" })).value).toBe(panel === "push-unbinding" ? null : "ALLOWED");
  },
);
