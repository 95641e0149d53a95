import { Anchor, type AnchorProps, Button, type ButtonProps } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import type { ParamsOf, ScreenName, Spare } from "@/framework/screen";
import { Card, type CardProps } from "../display/card";
import { canOpen } from "./offered";

type To<Name extends ScreenName> = { to: Name } & (Spare<ParamsOf<Name>> extends true
  ? { params?: ParamsOf<Name> }
  : { params: ParamsOf<Name> });
type Named = { title?: string; children: ReactNode };

/** A button that opens a screen. It's hidden if the user can't open that screen. */
export function ScreenButton<Name extends ScreenName>({ to, params, ...button }: ButtonProps & Named & To<Name>) {
  const dashboard = useDashboard();
  return canOpen(to) && <Button {...button} onClick={() => dashboard.loadNamed(to, params)} />;
}

/** The same as a link, in a text or next to a heading. */
export function ScreenLink<Name extends ScreenName>({ to, params, ...link }: AnchorProps & Named & To<Name>) {
  const dashboard = useDashboard();
  return canOpen(to) && <Anchor component="button" type="button" {...link} onClick={() => dashboard.loadNamed(to, params)} />;
}

/** The same as a card. If the card also contains information, use a normal one with `onClick={toScreen(…)}`, which is never hidden. */
export function ScreenCard<Name extends ScreenName>({ to, params, ...card }: CardProps & To<Name>) {
  const dashboard = useDashboard();
  return canOpen(to) && <Card {...card} onClick={() => dashboard.loadNamed(to, params)} />;
}
