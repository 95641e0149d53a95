import { Modal as Window } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type FocusEvent, type MouseEvent, type ReactNode, useEffect } from "react";
import { createPortal } from "react-dom";
import { cancelReadThen } from "@/base-models/calls/read-then";
import { device } from "@/base-models/device";
import { noteEntriesWithin } from "@/framework/elements/core/dashboard/entries";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { isInFront, useWindow } from "@/framework/elements/core/message-box/windows";
import { nls as generic } from "@/resources/nls/generic";
import { buttonsMoved } from "../calls/click-guard";
import styles from "./modal.module.css";
import { useFocusReturn } from "./use-focus-return";

interface Props {
  title: string;
  /** Runs when the user closes the window, e.g. by Escape, Back or its closing button. */
  onClose: () => void;
  /** True if only screen readers read the title. The window then has no closing button either. */
  hideHeader?: boolean;
  /** "sm" is for questions. On a small screen, windows of all other sizes take the full screen. */
  size?: "sm" | "md" | "lg" | "xl";
  /** True if earlier messages belong to this window, too, and are shown in it. */
  explained?: boolean;
  /** A message that will soon be shown in the window for a while. Room is kept for it. */
  expected?: string;
  children: ReactNode;
}

/** Keeps the focus where it is when the user presses outside the window. */
function keepFocus(event: MouseEvent): void {
  const beside = !(event.target as Element).closest("[role=dialog]");
  if (beside && event.currentTarget.contains(event.target as Element)) event.preventDefault();
}

/**
 * Makes the first field or button in the window's content get the focus, instead of the closing button, unless another element is marked
 * for it.
 */
function toFirstField(content: HTMLElement | null): void {
  if (!content || content.querySelector("[data-autofocus]")) return;
  const elements = content.querySelectorAll("input:not([readonly], [type=hidden]), textarea, [role=combobox], button:not([disabled])");
  // Skips hidden buttons, such as those in the head of a table that is shown as cards. Safari has `checkVisibility` only since 17.4.
  [...elements].find((element) => element.checkVisibility?.() ?? element.getClientRects().length)?.setAttribute("data-autofocus", "");
}

function begin(content: HTMLElement | null): (() => void) | undefined {
  toFirstField(content);
  return content ? noteEntriesWithin(content) : undefined;
}

/**
 * The library sets the focus again a moment after the window has opened. This makes it choose the element that the user is in, as they may
 * already be typing.
 */
function stayWithUser({ currentTarget: content, target }: FocusEvent<HTMLElement>): void {
  if (!content.contains(target)) return; // a field's list of options is rendered outside the window
  for (const element of content.querySelectorAll("[data-autofocus]")) element.removeAttribute("data-autofocus");
  target.setAttribute("data-autofocus", "");
}

/**
 * A window over the page. It's open while it's rendered. The focus goes to the element with `data-autofocus`, stays inside, and returns to
 * where it was before.
 */
export const Modal = observer(({ title, onClose, hideHeader, size = "md", explained, expected, children }: Props) => {
  useFocusReturn();
  useEffect(() => buttonsMoved, []);
  useEffect(cancelReadThen, []); // otherwise a screen that an earlier press is still loading would open and close this window
  const close = () => {
    cancelReadThen(); // stops loading what the user has chosen in the window
    onClose();
  };
  const place = useWindow(close, explained);
  // Rendered in the body, as a form can't contain the form of a window. In tests, the library doesn't do this itself.
  return createPortal(
    <Window
      opened
      onClose={close}
      title={hideHeader ? undefined : title}
      aria-label={hideHeader ? title : undefined}
      withCloseButton={!hideHeader}
      closeButtonProps={{ "aria-label": generic.common.closeDialog, title: generic.common.closeDialogTitle }}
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
