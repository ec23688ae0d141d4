/** Lines about who looks at the job and who has just signed up, one after the other. */
export function SignBroadcast() {
  return null;
}
