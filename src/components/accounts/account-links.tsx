import { readThen } from "@/base-models/calls/read-then";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { useDashboard } from "@/framework/component";
import { type Service, Services } from "@/framework/elements/api/links/services";
import type { Account } from "@/records/accounts";

export interface AccountLink extends Service {
  /** The task for which the link's screen is used, e.g. `CH_N_CBR`. */
  taskCode?: string;
  /** Passed to the screen if no account is chosen, or if the link has no `taskCode`. */
  type?: string;
}

const validateAccess = (accountNumber: string, taskCode: string): Promise<Answer> =>
  baseService.fetch({ url: "accountAccess/{accountNumber}/validation/{taskCode}", optional: true }, { accountNumber, taskCode });

interface Props {
  label: string;
  links: readonly AccountLink[];
  account: Account | null;
}

/** Links to the services of an account. A link with a task only opens if the user may carry out the task for the chosen account. */
export function AccountLinks({ label, links, account }: Props) {
  const dashboard = useDashboard();
  const open = ({ name, type, taskCode }: AccountLink) =>
    account && taskCode
      ? readThen(
          () => validateAccess(account.id.value, taskCode),
          () => dashboard.loadNamed(name, { id: account.id }),
        )
      : dashboard.loadNamed(name, { type });
  return <Services label={label} services={links} onOpen={open} />;
}
