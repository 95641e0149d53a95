import { shellDevice } from "@/base-models/device";
import { Capacitor, DeviceCompliance, Preferences, VoiceAssistant } from "@/base-models/plugins/shell";
import { pushToken } from "@/base-models/plugins/shell/push-token";
import { baseService } from "@/base-models/service-base";
import { fetchPushDevices } from "./push-devices";

/** Registers this phone with the bank. The response contains the token that signs the user in on it. */
export const registerDevice = async (): Promise<{ JWTToken: string }> =>
  baseService.add({ url: "mobileClient", repeatable: true, body: await DeviceCompliance.getInfo() });

/** Runs the phone's own tasks in the background after a login. Those that fail are tried again at the next login. */
export function postLogin(): void {
  registerForPush().catch(() => {});
  if (shellDevice === "IOS" && Capacitor.isPluginAvailable("VoiceAssistant")) introducePayees().catch(() => {});
}

async function registerForPush(): Promise<void> {
  const { value: status } = await Preferences.get({ key: "push_status" });
  if (status === "REGISTERED" && !(await isRegisteredForPush())) await Preferences.remove({ key: "push_status" }); // the next login asks again
  if (status !== "ALLOWED") return;
  const { value: registrationToken } = await Preferences.get({ key: "registration_token" });
  if (registrationToken) {
    const body = { ...(await DeviceCompliance.getInfo()), registrationToken, pushAllowed: true };
    await baseService.add({ url: "mobileClient/pushRegistration", repeatable: true, body, showMessage: false });
    await Preferences.set({ key: "push_status", value: "REGISTERED" });
  } else if (shellDevice === "ANDROID") {
    const value = await pushToken();
    if (value) await Preferences.set({ key: "registration_token", value });
  }
}

/** True if a phone with this system is still registered. The user may have switched off notifications for all of them on another device. */
async function isRegisteredForPush(): Promise<boolean> {
  const { listDTO = [] } = await fetchPushDevices({ showMessage: false });
  return listDTO.some(({ os, count }) => os === shellDevice && count > 0);
}

interface PayeeGroups {
  payeeGroups?: { listPayees?: { nickName: string }[] }[];
}

async function introducePayees(): Promise<void> {
  // The user may name a payee to the phone's voice assistant.
  const url = "payments/payeeGroup?expand=ALL&types=INTERNAL,INTERNATIONAL,INDIADOMESTIC,UKDOMESTIC,SEPADOMESTIC";
  const answer = await baseService.fetch<PayeeGroups>({ url, showMessage: false });
  const nickNames = (answer.payeeGroups ?? []).flatMap(({ listPayees = [] }) => listPayees.map(({ nickName }) => nickName));
  await VoiceAssistant.setPayees({ answer, nickNames });
}
