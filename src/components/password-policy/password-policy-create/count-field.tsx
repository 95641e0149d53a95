/*
 * Wraps NumberField so that all counts of a policy report range errors in the same words. The
 * caller's own rule runs first, and its message wins over those for `min` and `max`; without `max`
 * there is no upper limit.
 */
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { format } from "@/base-models/formatters";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { nls } from "../password-policy.texts";

const { message } = nls;

type Props = ComponentProps<typeof NumberField>;

/** A field for a number of characters, passwords or days. */
export const CountField = observer(({ min = 0, max, rule, ...props }: Props) => (
  <NumberField
    {...{ min, max }}
    tooManyDecimals={message.onlyNumeric}
    rule={(count) =>
      rule?.(count) ||
      (count! < min && format(message.atLeast, { min })) ||
      (max !== undefined && count! > max && format(message.atMost, { max }))
    }
    {...props}
  />
));
