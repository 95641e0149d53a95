import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchLimitPlaces, fetchUserLimitOptions } from "./lists";
import type { UserType } from "./model";
import { nls } from "./user-management.texts";

interface Props {
  /** An observable record: the chosen package by where it holds. */
  limits: Record<string, string>;
  userType: UserType;
  unit: string;
}

const read = async (userType: UserType, unit: string) => {
  const [places, packages] = await Promise.all([fetchLimitPlaces(), fetchUserLimitOptions(userType, unit)]);
  return { places, packages };
};

/** One limit package for each touch point, for a group of them, or for all. */
export const LimitChoices = observer(({ limits, userType, unit }: Props) => (
  <Loaded reading={useReading(() => read(userType, unit))}>
    {({ places, packages }) =>
      packages.length ? (
        places.map(({ value, label }) => <SelectField key={value} label={label} options={packages} {...field(limits, value)} />)
      ) : (
        <p>{nls.info.noLimitAssigned}</p>
      )
    }
  </Loaded>
));
