import { reading } from "@/base-models/calls/reading";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { shellDevice } from "@/base-models/device";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { readPhoneLogin } from "@/base-models/platform/phone-login";
import { registerDevice } from "@/base-models/platform/phone-registration";
import { encrypt } from "@/base-models/plugins/encrypt";
import { PinPattern } from "@/base-models/plugins/shell";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { changePassword, fetchPasswordPolicy, type Passcode } from "./model";
import { nls } from "./texts";

/** Rising digits, which are easy to guess. Falling digits, and rising ones that begin with 0, are accepted. */
const rising: Record<Passcode, string> = { mpin: "1234567890", tpin: "12345678901234" };

export const isWeak = (passcode: Passcode, pin: string): boolean => /^(.)\1*$/.test(pin) || rising[passcode].includes(pin);

/** If the user unlocks the phone app by this passcode, makes the app accept the new one from now on. */
async function renewPin(owner: string, secret: string): Promise<void> {
  if (!shellDevice || (await PinPattern.getOwner()).owner !== owner) return;
  if ((await readPhoneLogin()) !== "pin") return;
  const { JWTToken: token } = await registerDevice();
  await PinPattern.enroll({ owner, secret, token });
}

export const resetPasscode =
  (passcode: Passcode) =>
  ({ dashboard }: ComponentParams) =>
    viewModel({
      setPin: "",
      confirmPin: "",
      /** True if the new passcode is acceptable and can be repeated. */
      accepted: false,
      /** Changes with each attempt, so that the fields are created again and the first one has the focus. */
      attempt: 0,
      length: reading(async () => Number((await fetchPasswordPolicy(passcode)).pwdMaxLength)),

      opened() {
        dashboard.headerName = nls[passcode];
        this.length.read();
      },
      closed() {
        this.startAgain();
      },
      startAgain() {
        this.setPin = "";
        this.confirmPin = "";
        this.accepted = false;
        this.attempt++;
      },
      reject(reason: string) {
        this.startAgain();
        showMessages(null, [reason]);
      },
      /** Runs after each digit. */
      typed() {
        closeNotificationMessages("error");
        this.confirmPin = "";
        this.accepted = this.setPin.length === this.length.value && !isWeak(passcode, this.setPin);
      },
      setPinProceed() {
        if (isWeak(passcode, this.setPin)) this.reject(nls.messages.weak);
      },
      async confirmPinProceed() {
        if (!this.accepted || this.confirmPin.length !== this.length.value) return this.reject(nls.messages.digits);
        if (this.confirmPin !== this.setPin) return this.reject(nls.messages.mismatch);
        const [secret] = await encrypt(this.setPin, "bare");
        const transactionResponse = await changePassword(passcode, secret);
        if (passcode === "mpin") await forConfirmation(() => renewPin(dashboard.userData.userProfile!.userName, this.setPin));
        await dashboard.loadComponent("confirm-screen", {
          transactionResponse,
          transactionName: nls[passcode],
          successMessage: nls.success,
        });
      },
    });
