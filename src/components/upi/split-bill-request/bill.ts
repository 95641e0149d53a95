import { observable } from "mobx";

interface Share {
  name: string;
  vpaId: string;
  amount: number | null;
}

/** A bill that is being split, with the customer's own share and those of the others. */
export type Bill = ReturnType<typeof newBill>;

export const newBill = () =>
  observable({
    creditVpaId: "",
    amount: null as number | null,
    expiryDate: "",
    remarks: "",
    userAmount: null as number | null,
    shares: [] as Share[],
  });
