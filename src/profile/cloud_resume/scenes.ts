/** From where an authorisation of the cloud resume is started, as the host knows it. */
export const cloudResumeScenes = {
  mineOffer: 1,
  mineCard: 2,
  promptOnRequest: 3,
  unauthorizedBanner: 9,
  authorizedBanner: 10,
  promptOfTheDay: 11,
  coins: 15,
  applicationSent: 16,
};
