import { type ComponentType, type ReactNode, useState } from "react";
import { later } from "./component";

/** An element that a press on its button opens, and loads at the first press. From then on it shows the button by itself. */
export function onPress<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  button: (onClick?: () => void) => ReactNode,
) {
  const Element = later(load, button());
  return (props: Props) => {
    const [pressed, setPressed] = useState(false);
    return pressed ? <Element {...props} /> : button(() => setPressed(true));
  };
}
