import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useRef } from "react";
import { nls as generic } from "@/resources/nls/generic";
import type { OptionValue } from "../display/options";
import { type FieldProps, fieldValue } from "./field-state";
import { RadioField } from "./radio-field";
import { Tracker } from "./validation-group";
import styles from "./yes-no.module.css";

interface Props<T extends OptionValue> extends FieldProps<T> {
  /** The values that the record stores for the two answers, such as "Y" and "N". By default true and false. */
  yes?: T;
  no?: T;
  /** Fields that are only shown after a "Yes". A "No" clears them. */
  children?: ReactNode;
}

export const YesNo = observer(<T extends OptionValue>(props: Props<T>) => {
  const { yes = true, no = false, children, onChange } = props;
  const tracker = useContext(Tracker);
  const further = useRef<HTMLDivElement>(null);
  return (
    <div className={styles.question}>
      <RadioField
        {...props}
        options={[
          { value: yes, label: generic.common.yes },
          { value: no, label: generic.common.no },
        ]}
        onChange={(answer) => {
          if (answer === no && further.current) tracker?.clear(further.current);
          onChange(answer);
        }}
      />
      {children && fieldValue<T>(props) === yes && (
        <div ref={further} className={styles.further}>
          {children}
        </div>
      )}
    </div>
  );
}) as <T extends OptionValue = boolean>(props: Props<T>) => React.JSX.Element;
