import { fireEvent } from "@testing-library/react";
import type { Editor } from "@tiptap/react";

const pause = (time = 0) => new Promise((resolve) => setTimeout(resolve, time));

/** Waits until the page has loaded what it shows, and has sent its requests. */
export async function calm(): Promise<void> {
  const busy = "[inert], [aria-busy=true], [data-loading=true], .mantine-Skeleton-root, .mantine-Loader-root";
  for (let calm = 0, tries = 0; calm < 3 && tries < 400; tries++) {
    await pause(5);
    calm = document.querySelector(busy) ? 0 : calm + 1;
  }
}

type Control = HTMLInputElement | HTMLTextAreaElement;

const opensList = (control: Control) => control.getAttribute("aria-haspopup") === "listbox";

export const controlsIn = (form: Element): Control[] =>
  [...form.querySelectorAll<Control>("input:not([type=hidden], [type=file], [type=search], [aria-autocomplete]), textarea")].filter(
    (control) => !control.disabled && (!control.readOnly || opensList(control)),
  );

/** Sample entries. Nearly every field accepts one of them. */
const samples =
  `100 101 5000 25 Asha asha@example.in 9820012345 2027-05-05 2027-06-30 2027-03-01 1990-05-05 ABCDE1234F NRTH0000101 411038 123456 1234 1 2015
  https://example.in/pay DE89370400440532013000 HDSNUS33XXX 411002002 MH12AB1234 ashaverma@HollinBank Ab12cd34 retail`.split(/\s+/);

/** Sample entries that the sandbox knows: a cheque, and users. */
const others = ["412110", "maker", "retail"];

const isWrong = (control: Control) => control.getAttribute("aria-invalid") === "true";

async function type(control: Control, texts: readonly string[]) {
  const wait = isWrong(control) ? 30 : 0; // the bank may have refused a valid entry, and needs time to check the next
  for (const value of texts) {
    fireEvent.change(control, { target: { value } });
    fireEvent.blur(control);
    await pause(wait);
    if (control.value && !isWrong(control)) return;
  }
}

async function choose(control: Control, at: number) {
  fireEvent.click(control);
  await pause(5);
  const options = document.getElementById(control.getAttribute("aria-controls") ?? "")?.querySelectorAll("[role=option]") ?? [];
  const option = options[Math.min(at, options.length - 1)];
  if (option) fireEvent.click(option);
}

const picture = () => new File(["picture"], "picture.png", { type: "image/png" });

/**
 * Fills in only what was marked when the form was last sent. Picks one of several choices, and adds a row to a list; the next attempt marks
 * the row's fields.
 */
export async function fillInNeeded(form: Element): Promise<void> {
  const marked = [...form.querySelectorAll("[data-error=true]")].filter((place) => !place.parentElement!.closest("[data-error=true]"));
  for (const place of marked) {
    const controls = controlsIn(place);
    const control = controls.find(isWrong) ?? controls.find((one) => !one.value || ["radio", "checkbox"].includes(one.type));
    const file = place.querySelector<HTMLInputElement>("input[type=file]");
    if (file) fireEvent.change(file, { target: { files: [picture()] } });
    else if (!control) fireEvent.click(place.querySelector("button")!);
    else if (["radio", "checkbox"].includes(control.type)) fireEvent.click(control);
    else if (opensList(control)) await choose(control, 0);
    else await type(control, samples);
    await calm();
  }
}

/** Adds a "1" to the first text that accepts it. */
export async function changeOne(form: Element): Promise<void> {
  for (const control of controlsIn(form)) {
    const before = control.value;
    if (["radio", "checkbox"].includes(control.type) || opensList(control)) continue;
    await type(control, [`${before}1`, before]);
    if (control.value !== before) return;
  }
}

export const nothingToChoose = "No options available.";

/** Enters other values than before, and than at an earlier try. For forms that mark no field, but still aren't accepted. */
export async function fillInOtherwise(form: Element, tries: number): Promise<void> {
  for (const control of controlsIn(form)) {
    if (!control.isConnected || ["radio", "checkbox"].includes(control.type)) continue;
    const isEmpty = form.textContent.includes(nothingToChoose);
    if (!opensList(control)) await type(control, [...others.slice(tries - 1), ...samples]);
    else if (!isEmpty) continue;
    else await choose(control, tries);
    await calm();
  }
}

/** The element of a text editor, to which the editor's library adds `editor`. */
type WithEditor = HTMLElement & { editor: Editor };

/** Fills in the empty and invalid fields of any form. With `anew`, each field gets another value. */
export async function fillIn(form: Element, anew = false): Promise<void> {
  const done = new Set<string>();
  const nameOf = ({ type, name, id }: Control) => (type === "radio" ? name : id);
  for (const { editor } of form.querySelectorAll<WithEditor>("[contenteditable=true]"))
    if (anew || editor.isEmpty) editor.commands.setContent(anew ? "Another text" : "A text");
  // A choice may add more fields.
  for (let round = 0; round < 6; round++) {
    const next = controlsIn(form).filter((control) => !done.has(nameOf(control)));
    const record = !round && !next.length && form.querySelector("tbody button");
    if (record) fireEvent.click(record);
    else if (!next.length) return;
    for (const control of next) {
      if (!control.isConnected || done.has(nameOf(control))) continue;
      done.add(nameOf(control));
      const isRight = !anew && control.value && !isWrong(control);
      if (control.type === "radio") {
        const group = controlsIn(form).filter(({ name }) => name === control.name) as HTMLInputElement[];
        const chosen = group.findIndex(({ checked }) => checked);
        if (chosen < 0 || anew) fireEvent.click(group[(chosen + 1) % group.length]!);
      } else if (control.type === "checkbox") {
        if (!(control as HTMLInputElement).checked || anew) fireEvent.click(control);
      } else if (!isRight) {
        if (opensList(control)) await choose(control, anew ? 1 : 0);
        else await type(control, anew ? samples.filter((text) => text !== control.value).slice(0, 1) : samples);
      }
    }
    await calm();
  }
}
