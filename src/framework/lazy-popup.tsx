import { type ComponentType, type ReactNode, type Ref, useEffect, useRef, useState } from "react";
import { lazyComponent } from "./component";

/** An element that a press on its button opens, and loads at the first press. From then on it shows the button by itself. */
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

/** The button of such an element, as it is before and after the element has loaded. */
export type PressedButton = (onClick?: () => void, ref?: Ref<HTMLButtonElement>) => ReactNode;

/** Opens the popup once its own button is there and has the focus, which returns there from the popup. */
export function useOpening() {
  const button = useRef<HTMLButtonElement>(null);
  const [opened, setOpened] = useState(false);
  useEffect(() => {
    button.current?.focus({ preventScroll: true });
    setOpened(true);
  }, []);
  return { button, opened, setOpened };
}
