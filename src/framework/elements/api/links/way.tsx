import { Anchor, type AnchorProps, Button, type ButtonProps } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import type { ParamsOf, ScreenName, Spare } from "@/framework/screen";
import { isOffered } from "./offered";

type Props<Name extends ScreenName> = { to: Name; title?: string; children: ReactNode } & (Spare<ParamsOf<Name>> extends true
  ? { params?: ParamsOf<Name> }
  : { params: ParamsOf<Name> });

/** A button that leads to a screen. It isn't there for who isn't offered that. */
export function Way<Name extends ScreenName>({ to, params, ...button }: ButtonProps & Props<Name>) {
  const dashboard = useDashboard();
  return isOffered(to) && <Button {...button} onClick={() => dashboard.loadNamed(to, params)} />;
}

/** The same in a text, or beside a heading. */
export function WayLink<Name extends ScreenName>({ to, params, ...link }: AnchorProps & Props<Name>) {
  const dashboard = useDashboard();
  return isOffered(to) && <Anchor component="button" type="button" {...link} onClick={() => dashboard.loadNamed(to, params)} />;
}
