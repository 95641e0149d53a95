/*
 * Keeps the current user's answer about notifications in `push_status` and that user's name in
 * `push_user`. When another user logs in, the old answer moves to a key of its own and comes back
 * later. `askForPush` waits while `PushQuestion` shows the dialog; the two are linked by the
 * `answer` box, so the component has to be mounted for the wait to end.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Capacitor, Preferences, PushNotifications } from "@/base-models/plugins/shell";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls } from "./texts";

/** Receives the user's answer. Null if no question is shown. */
const answer = observable.box<((allowed: boolean) => void) | null>(null, { deep: false });

const read = async (key: string) => (await Preferences.get({ key })).value;
/** Returns the key for a user's answer, which is stored there while another user has the phone. */
const keptFor = (user: string) => `push_status ${user}`;

/** Asks each user of this phone once whether the app may send notifications. */
export async function askForPush(userName: string): Promise<void> {
  // "Retail" and "retail" count as one user.
  const user = userName.toLowerCase();
  const [status, last] = await Promise.all(["push_status", "push_user"].map(read));
  if (status && last === user) return;
  // Has to happen before `push_status` is overwritten below.
  if (status && last) await Preferences.set({ key: keptFor(last), value: status });
  // For the same user there is nothing to bring back: if only the status was removed, the question
  // is asked again.
  const own = last !== user && (await read(keptFor(user)));
  await Preferences.set({ key: "push_status", value: own || (await ask()) });
  // Stored after the answer, so a question that was left open is asked again next time.
  await Preferences.set({ key: "push_user", value: user });
  await Preferences.remove({ key: keptFor(user) });
}

async function ask(): Promise<string> {
  // The box holds the function that settles this promise; a button or closing the dialog calls it.
  const allowed = await new Promise<boolean>((resolve) => answer.set(resolve));
  answer.set(null);
  // A failing system request is ignored, so the user's "ALLOWED" is stored all the same.
  if (allowed && Capacitor.isPluginAvailable("PushNotifications")) await PushNotifications.requestPermissions().catch(() => {});
  return allowed ? "ALLOWED" : "DISALLOWED";
}

export const PushQuestion = observer(() => {
  const give = answer.get();
  return (
    give && (
      <Modal title={nls.push_window_title} size="sm" onClose={() => give(false)}>
        <p>{nls.push_window_message}</p>
        <Group justify="end">
          <Button variant="default" onClick={() => give(false)}>
            {nls.disallow}
          </Button>
          <Button onClick={() => give(true)} {...clickGuard}>
            {nls.allow}
          </Button>
        </Group>
      </Modal>
    )
  );
});
