/*
 * Defines the weather query and its hook. One request brings the current report and the warnings,
 * and readWeather turns the reply into the WeatherReport that the cache holds.
 */
import { createApi } from '@reduxjs/toolkit/query/react';
import { createServiceBaseQuery } from '../../network/serviceBaseQuery';
import { weatherReply } from './weatherReply';
import { readWeather, type WeatherReply, type WeatherReport } from './weatherReport';

export const weatherApi = createApi({
  reducerPath: 'weatherApi',
  baseQuery: createServiceBaseQuery({ baseUrlKey: 'ZELO_SITE_GATEWAY_API_BASE_URL' }),
  endpoints: (build) => ({
    getWeatherInfo: build.query<WeatherReport, void>({
      extraOptions: { maxRetries: 0 },
      queryFn: async (_argument, _api, _options, request) => {
        const { data, error } = await request({
          url: 'v2/weather',
          params: { dataType: 'rhrread,warnsum' },
          reply: weatherReply,
        });
        // When readWeather throws, the query is rejected as well, so the hook reports isError for
        // a failed request and for an incomplete report.
        return error ? { error } : { data: readWeather(data as WeatherReply) };
      },
    }),
  }),
});

export const { useGetWeatherInfoQuery } = weatherApi;
