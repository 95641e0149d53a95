/*
 * Fills a form from the settings stored on the device. On submit, it stores them and opens the
 * login, but only after a bank has answered at the server's address.
 */
import { Preferences } from "@capacitor/preferences";
import { isBankAt } from "@/base-models/platform/bank-there";

const form = document.querySelector<HTMLFormElement>("#configuration")!;
const server = document.querySelector<HTMLInputElement>("#server")!;
const button = document.querySelector<HTMLButtonElement>("#config")!;
const failure = document.querySelector("#failure")!;

/** Each field has the name of the preference that it shows. */
const fields = [...form.querySelectorAll<HTMLInputElement | HTMLSelectElement>("[name]")];

async function show(field: HTMLInputElement | HTMLSelectElement): Promise<void> {
  try {
    const { value } = await Preferences.get({ key: field.name });
    // A setting that is missing or empty leaves the field as the markup has it.
    if (value) field.value = value;
  } catch (error) {
    console.error(error);
  }
}

async function save(event: SubmitEvent): Promise<void> {
  event.preventDefault();
  // Prevents a second submission during the check. Each failure below has to enable the button
  // again.
  button.disabled = true;
  failure.textContent = "";
  if (!(await isBankAt(server.value.trim()))) {
    failure.textContent = "We can't reach a bank at this Server URL. It must begin with https://. Please check it, and your connection.";
    button.disabled = false;
    return;
  }
  try {
    // The values are stored side by side, so if one fails, others may already be stored.
    await Promise.all(fields.map(({ name, value }) => Preferences.set({ key: name, value: value.trim() })));
    location.replace("index.html?module=login&context=index"); // Back doesn't lead here again
  } catch (error) {
    console.error(error);
    failure.textContent = "We couldn't save the settings. Please try again.";
    button.disabled = false;
  }
}

for (const field of fields) show(field);
form.addEventListener("submit", save);
