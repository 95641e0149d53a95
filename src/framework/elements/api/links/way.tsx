import { Button, type ButtonProps } from "@mantine/core";
import type { ReactNode } from "react";
import { mayOpen, useDashboard } from "@/framework/component";
import type { ParamsOf, ScreenName, Spare } from "@/framework/screen";

type Props<Name extends ScreenName> = ButtonProps & { to: Name; title?: string; children: ReactNode } & (Spare<ParamsOf<Name>> extends true
    ? { params?: ParamsOf<Name> }
    : { params: ParamsOf<Name> });

/** A button that leads to a form. It isn't there for who may not open that. */
export function Way<Name extends ScreenName>({ to, params, ...button }: Props<Name>) {
  const dashboard = useDashboard();
  return mayOpen(to) && <Button {...button} onClick={() => dashboard.loadNamed(to, params)} />;
}
