import { Modal as Window } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type FocusEvent, type MouseEvent, type ReactNode, useEffect } from "react";
import { createPortal } from "react-dom";
import { cancelReadThen } from "@/base-models/calls/read-then";
import { device } from "@/base-models/device";
import { noteEntriesWithin } from "@/framework/elements/core/dashboard/entries";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { isInFront, useWindow } from "@/framework/elements/core/message-box/windows";
import { nls } from "@/resources/nls/generic";
import { buttonsMoved } from "../calls/click-guard";
import styles from "./modal.module.css";
import { useFocusReturn } from "./use-focus-return";

interface Props {
  title: string;
  /** Escape, the closing button, and whatever else ends the window. */
  onClose: () => void;
  /** The title is only read out. */
  hideHeader?: boolean;
  /** "sm" is for questions: a window on a phone, too, where the others take the whole screen. */
  size?: "sm" | "md" | "lg" | "xl";
  /** What was said before it opened is about it, too. */
  explained?: boolean;
  /** What will be said in it in a moment, and for a while: its room is kept. */
  expected?: string;
  children: ReactNode;
}

/** A press beside the window leaves the focus where it is. */
function keepFocus(event: MouseEvent): void {
  const beside = !(event.target as Element).closest("[role=dialog]");
  if (beside && event.currentTarget.contains(event.target as Element)) event.preventDefault();
}

/** The focus goes into the first field of a window, or to its first button, not to the one that closes it. */
function toFirstField(content: HTMLElement | null): void {
  if (!content || content.querySelector("[data-autofocus]")) return;
  const elements = content.querySelectorAll("input:not([readonly], [type=hidden]), textarea, [role=combobox], button:not([disabled])");
  // A table that is shown as cards hides the buttons of its head. Safari has the first function since 17.4.
  [...elements].find((element) => element.checkVisibility?.() ?? element.getClientRects().length)?.setAttribute("data-autofocus", "");
}

function begin(content: HTMLElement | null): (() => void) | undefined {
  toFirstField(content);
  return content ? noteEntriesWithin(content) : undefined;
}

/** The library sets the focus once more, a moment after the window has come: then it is where the user is, who may be typing already. */
function stayWithUser({ currentTarget: content, target }: FocusEvent<HTMLElement>): void {
  if (!content.contains(target)) return; // a list that belongs to a field stands elsewhere
  for (const element of content.querySelectorAll("[data-autofocus]")) element.removeAttribute("data-autofocus");
  target.setAttribute("data-autofocus", "");
}

/**
 * A window over the page, open as long as it is shown. The focus goes to the element with `data-autofocus`, stays inside, and returns
 * to where it came from.
 */
export const Modal = observer(({ title, onClose, hideHeader, size = "md", explained, expected, children }: Props) => {
  useFocusReturn();
  useEffect(() => buttonsMoved, []);
  useEffect(cancelReadThen, []); // it would be gone with a page that another press still waits for
  const close = () => {
    cancelReadThen(); // what was chosen in it, and is still being read
    onClose();
  };
  const place = useWindow(close, explained);
  // A form in a window can't stand in the form that opened it, which the library forgets in tests.
  return createPortal(
    <Window
      opened
      onClose={close}
      title={hideHeader ? undefined : title}
      aria-label={hideHeader ? title : undefined}
      withCloseButton={!hideHeader}
      closeButtonProps={{ "aria-label": nls.common.closeDialog, title: nls.common.closeDialogTitle }}
      closeOnClickOutside={false}
      onMouseDown={keepFocus}
      onFocus={stayWithUser}
      closeOnEscape={isInFront(place)}
      classNames={{ title: styles.title, content: size === "sm" ? styles.alert : undefined }}
      size={size}
      centered
      fullScreen={device.small && size !== "sm"}
    >
      <MessageBox place={place} expected={expected} />
      <div ref={begin} className={styles.body}>
        {children}
      </div>
    </Window>,
    document.body,
  );
});
