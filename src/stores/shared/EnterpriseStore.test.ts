/*
 * Runs the enterprise store against a simulated service and follows what its getters return when
 * loads overlap, are refused or outlive a change of enterprise. The store reads the id from the
 * shared `login` object at each call, so changing that object stands for another sign-in.
 */
import { beforeEach, expect, it } from 'vitest'
import { answers, hold, refused, requests, serve } from '@/core/api/testService'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { EnterpriseStore } from '@/stores/shared/EnterpriseStore'

const login = { enterpriseId: '1' }
let store: EnterpriseStore

beforeEach(() => {
  login.enterpriseId = '1'
  store = observableStore(new EnterpriseStore({ loginStore: login } as Store))
  serve({ '': (_: unknown, url: string) => ({ url }) })
})

it('loads both records once for calls that come together, and none without an enterprise', async () => {
  await Promise.all([store.fetchEnterpriseData(), store.fetchEnterpriseData()])
  // One request for the information and one for the configuration; the second call returns early
  // because a load for the same id is running.
  expect(requests()).toHaveLength(2)
  expect(store.getEnterpriseInfo()).toMatchObject({ url: expect.stringMatching(/enterprises\/1$/) })

  login.enterpriseId = ''
  await store.fetchEnterpriseData()
  expect(requests()).toHaveLength(2)
})

it('keeps the record whose reload is refused', async () => {
  await store.fetchEnterpriseData()
  const config = store.getEnterpriseConfig()
  serve({ configs: refused('Từ chối'), '': { enterpriseType: 2 } })
  await store.fetchEnterpriseData()
  expect(store.getEnterpriseInfo()).toEqual({ enterpriseType: 2 })
  // Each answer is judged by itself, so a refused configuration leaves the old object in place
  // while the information is replaced.
  expect(store.getEnterpriseConfig()).toBe(config)
})

it('never shows the last enterprise to the next one', async () => {
  await store.fetchEnterpriseData()
  const answer = hold('')
  const late = store.fetchEnterpriseData()

  login.enterpriseId = '2'
  // The getter compares ids, so the old record is hidden even before a new load clears it.
  expect(store.getEnterpriseInfo()).toBeNull()
  answers[''] = refused('Từ chối')
  await store.fetchEnterpriseData()
  // The first load is answered last. The refused second load left null, so a record here could
  // only come from the outdated answer.
  answer({ enterpriseType: 1 })
  await late
  expect(store.getEnterpriseInfo()).toBeNull()
  expect(store.isLoading).toBe(false)
})
