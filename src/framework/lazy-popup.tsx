import { type ComponentType, type ReactNode, type Ref, useEffect, useRef, useState } from "react";
import { lazyComponent } from "./component";

/**
 * Creates an element that opens at the press of a button, such as a menu. Its code is loaded at the first press. From then on, it renders
 * the button itself.
 */
export function lazyPopup<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  button: (onClick?: () => void) => ReactNode,
) {
  const Element = lazyComponent(load, button());
  return (props: Props) => {
    const [pressed, setPressed] = useState(false);
    return pressed ? <Element {...props} /> : button(() => setPressed(true));
  };
}

/** Renders the button of a `lazyPopup`, before and after the popup's code has loaded. */
export type PressedButton = (onClick?: () => void, ref?: Ref<HTMLButtonElement>) => ReactNode;

/** Opens a popup whose code has just loaded, after moving the focus to its new button. When the popup closes, the focus returns there. */
export function useOpening() {
  const button = useRef<HTMLButtonElement>(null);
  const [opened, setOpened] = useState(false);
  useEffect(() => {
    button.current?.focus({ preventScroll: true });
    setOpened(true);
  }, []);
  return { button, opened, setOpened };
}
