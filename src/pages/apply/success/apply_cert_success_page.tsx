import { ApplyCertSuccessTitleVm } from "./apply_cert_success_title_vm";
import { onBlue, SuccessPage } from "./success_page";

/** An application went out that needed a certification. */
export function ApplyCertSuccessPage() {
  return <SuccessPage createTitle={(...given) => new ApplyCertSuccessTitleVm(...given)} lookOf={() => onBlue} />;
}
