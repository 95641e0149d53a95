/*
 * Shows the ordered list in three states: one that can be changed, one that can only be read, and
 * a pair that exchanges rows. The changeable ones keep their rows in the observable `lists`;
 * `onOrder` writes the new order there, and `Observer` renders the list again.
 */
import { observable } from "mobx";
import { Observer } from "mobx-react-lite";
import type { Exhibits } from "../gallery/exhibits";
import { nothingDragged, OrderedList } from "./ordered-list";

const lists = observable({ steps: ["Identity", "Contact", "Employment"], offered: ["Salary"], others: ["Pension", "Interest"] });
/**
 * Both lists of the pair get this one record, so that each can see rows whose dragging began in
 * the other.
 */
const dragged = nothingDragged<string>();
const nameOf = (row: string) => row;

export default {
  "Ordered list": {
    "To put in order": (
      <Observer>
        {() => (
          <OrderedList
            label="Steps"
            rows={lists.steps}
            nameOf={nameOf}
            fixed={(row) => row === "Identity"}
            onOrder={(rows) => {
              lists.steps = rows;
            }}
          />
        )}
      </Observer>
    ),
    "To read": <OrderedList label="Steps" rows={["Identity", "Contact"]} nameOf={nameOf} onOrder={() => {}} fixed />,
    "Two that exchange rows": (
      <Observer>
        {() => (
          <>
            {(["offered", "others"] as const).map((name) => (
              <OrderedList
                key={name}
                label={name}
                rows={lists[name]}
                nameOf={nameOf}
                dragged={dragged}
                onOrder={(rows) => {
                  const other = name === "offered" ? "others" : "offered";
                  lists[name] = rows;
                  // A row dropped here has to leave the list it came from. If "Salary" is dropped
                  // at the end of `others`, that becomes Pension, Interest, Salary, and `offered`
                  // becomes empty. A move within one list removes nothing from the other.
                  lists[other] = lists[other].filter((row) => !rows.includes(row));
                }}
              />
            ))}
          </>
        )}
      </Observer>
    ),
  },
} satisfies Exhibits;
